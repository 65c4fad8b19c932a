/*
 * Measures reading time and reports it to Firebase. One session object per mounted page keeps the
 * start, the page's name and the article's id; a message of the page fills them, and a loss of
 * focus or of the active app state ends the measurement. A new start is set right afterwards, so
 * that further reading counts too.
 */
import { useFocusEffect } from '@react-navigation/native'
import { useCallback, useEffect, useState } from 'react'
import { AppState } from 'react-native'
import { sendFirebaseAnalytic } from './articleAnalytics'

const timeOf = (date: Date) => date.toLocaleTimeString(undefined, { hourCycle: 'h23' })

function createReadingSession() {
  let start: string | Date | null = null
  let page: string | undefined
  let postId: string | undefined

  function calculateDurationAndSendFA() {
    if (!start || !page) return
    const [from, to] = [new Date(start), new Date()]
    // Cleared before sending, so a second call without a new start reports nothing.
    start = null
    const seconds = (to.getTime() - from.getTime()) / 1000
    // The start may be text from the page, and one that is no date gives NaN here.
    if (Number.isNaN(seconds)) return
    const times = `${timeOf(from)}_${timeOf(to)}_${seconds}`
    sendFirebaseAnalytic(`content${page}_session`, postId ? `${postId}_${times}` : times)
  }

  return {
    calculateDurationAndSendFA,
    /** The page sends "<its name>_<start>_<article id>". */
    begin(params: string) {
      ;[page, start = null, postId] = params.split('_')
    },
    beginAnew() {
      start = new Date()
    },
  }
}

/** Measures how long the page is read, until the reader leaves the page or the app. */
export function useReadingSession() {
  const [session] = useState(createReadingSession)

  useEffect(() => {
    let isActive = AppState.currentState === 'active'
    const subscription = AppState.addEventListener('change', state => {
      // Only leaving the active state reports; a change between two other states just renews the
      // start.
      if (isActive) session.calculateDurationAndSendFA()
      isActive = state === 'active'
      session.beginAnew()
    })
    return () => subscription.remove()
  }, [session])

  useFocusEffect(
    useCallback(
      () => () => {
        session.calculateDurationAndSendFA()
        session.beginAnew()
      },
      [session],
    ),
  )
  return session
}
