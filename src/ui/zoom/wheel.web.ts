import type * as Phone from './wheel'

export const createWheelListener: typeof Phone.createWheelListener = onTurn => {
  const handleWheel = (event: WheelEvent) => {
    // Otherwise the browser would scroll, or zoom the whole page.
    event.preventDefault()
    const { clientX, clientY, deltaY, ctrlKey } = event
    // A pinch on a touch pad is reported as a wheel with the control key, in small steps.
    const ratio = Math.exp(-deltaY * (ctrlKey ? 0.01 : 0.002))
    onTurn({ pageX: clientX, pageY: clientY, ratio })
  }
  // React's own listeners can't call `preventDefault`. This one is removed together with the view.
  return view =>
    (view as unknown as HTMLElement | null)?.addEventListener('wheel', handleWheel, {
      passive: false,
    })
}
