// Phones need no code to drag rows with a finger. For the mouse, see the file for browsers.
export const isRowHeld = () => false
