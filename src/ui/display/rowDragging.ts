// Fingers drag rows by themselves. Browsers have a part of their own for the mouse.
export const isRowHeld = () => false
