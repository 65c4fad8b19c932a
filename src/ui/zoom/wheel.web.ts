import type * as Phone from './wheel'

export const createWheelListener: typeof Phone.createWheelListener = onTurn => {
  const handleWheel = (event: WheelEvent) => {
    // Or the browser would scroll, or zoom the whole page.
    event.preventDefault()
    const { clientX, clientY, deltaY, ctrlKey } = event
    // Two fingers on a touch pad come as a wheel with the control key, in small steps.
    const ratio = Math.exp(-deltaY * (ctrlKey ? 0.01 : 0.002))
    onTurn({ pageX: clientX, pageY: clientY, ratio })
  }
  // React listens passively, and could not prevent anything. The listener goes with the view.
  return view =>
    (view as unknown as HTMLElement | null)?.addEventListener('wheel', handleWheel, {
      passive: false,
    })
}
