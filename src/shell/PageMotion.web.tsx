import { useIsFocused } from '@react-navigation/native'
import { useEffect, useEffectEvent, useLayoutEffect, useRef, useState } from 'react'
import { fadeDuration } from '@/ui/display/motion'
import { leadFocus, notePress } from './pageFocus'
import type { PageMotionProps } from './PageMotion'

const SLIDE_TIME = 250
/** Less than half a control: a tap on its middle finds it from the beginning. */
const SLIDE_WAY = 20
/** Milliseconds after which a page has been seen. */
const GLANCE = 300

/** When the pages came that are in front, and those that hold the stacks of such pages. */
const inFront = new Map<Element, number>()

/** The navigator lays the pages of a stack over one another. */
function findPage({ parentElement }: Element): Element {
  const parent = parentElement!
  return getComputedStyle(parent).position === 'absolute' ? parent : findPage(parent)
}

function chooseMovement(isStill: boolean, options: PageMotionProps['options']) {
  const { animation, presentation } = options
  // Without a movement, too, the new page waits at its beginning until there is something to see of it.
  if (isStill || animation === 'none') return { frames: [{ opacity: 0 }, {}], duration: 1 }
  if (animation === 'fade') return { frames: [{ opacity: 0 }, {}], duration: fadeDuration }
  const transform = `translate${presentation === 'modal' ? 'Y' : 'X'}(${SLIDE_WAY}px)`
  // It soon covers the page below: two texts over one another are none.
  const frames = [{ opacity: 0, transform }, { opacity: 1, offset: 0.4 }, { transform: 'none' }]
  return { frames, duration: SLIDE_TIME }
}

/**
 * Brings in a page over the one below, which stays until then. A page that comes with another tab, or takes
 * the place of the one that was in front, is there at once.
 */
function bringIn(content: Element, options: PageMotionProps['options']) {
  const page = findPage(content)
  const below = page.previousElementSibling
  const belowSince = below ? inFront.get(below) : undefined
  if (!below || belowSince === undefined) return
  const hold = (isHeld: boolean) => {
    // The navigator hides it by now; `public/index.html` shows it all the same.
    below.toggleAttribute('data-held', isHeld)
    below.toggleAttribute('inert', isHeld)
  }
  hold(true)

  // One that leads on by itself, as the member zone leads a guest to the login, has not been seen.
  const isUnseen = performance.now() - belowSince < GLANCE
  const isStill = isUnseen || matchMedia('(prefers-reduced-motion: reduce)').matches
  const { frames, duration } = chooseMovement(isStill, options)
  const movement = page.animate(frames, { duration, easing: 'ease-out' })
  movement.onfinish = () => hold(false)
  const arrival = new MutationObserver(() => {
    arrival.disconnect()
    movement.play()
  })
  if (!content.hasChildNodes()) {
    movement.pause()
    arrival.observe(content, { childList: true })
  }
  return () => {
    arrival.disconnect()
    movement.cancel()
    hold(false)
  }
}

/** Browsers show the next page at once. It comes as on phones, and a tap already finds what is on it. */
export function PageMotion({ options, children }: PageMotionProps) {
  const content = useRef<HTMLDivElement>(null)
  const come = useEffectEvent(() => bringIn(content.current!, options))
  useLayoutEffect(() => come(), [])

  const isFocused = useIsFocused()
  const [since] = useState(() => performance.now())
  useEffect(() => {
    if (!isFocused) return
    const page = findPage(content.current!)
    inFront.set(page, since)
    const endLead = leadFocus(content.current!)
    return () => {
      endLead()
      inFront.delete(page)
    }
  }, [isFocused, since])

  return (
    <div
      ref={content}
      data-page
      onClickCapture={({ currentTarget, target }) => notePress(currentTarget, target)}
      style={{ display: 'contents' }}
    >
      {children}
    </div>
  )
}
