import { useEffect, useState } from 'react'
import { logFailure } from '@/core/reports/reportFailure'
import { takeTokenPrefix } from './campaignSites'
import { getCinemaAddress, lacksCinemaParameters } from './cinemaSite'

/** `request` changes with every call to open a page. Only a new address then replaces the shown page. */
export function useRequestedPage(webUrl: string, request: unknown, filmId: string | undefined) {
  const [page, setPage] = useState(() => ({ request, visit: 0, ...takeTokenPrefix(webUrl) }))
  if (page.request !== request) {
    const next = takeTokenPrefix(webUrl)
    const isNew = next.address !== '' && next.address !== page.address
    setPage({ ...page, ...(isNew && { ...next, visit: page.visit + 1 }), request })
  }

  const { address } = page
  const isCinemaWaiting = lacksCinemaParameters(address)
  useEffect(() => {
    if (!isCinemaWaiting) return
    let isWanted = true
    getCinemaAddress(filmId)
      .then(cinemaAddress => {
        if (isWanted) setPage(shown => ({ ...shown, address: cinemaAddress }))
      })
      .catch(logFailure('The cinema page was not opened'))
    return () => {
      isWanted = false
    }
  }, [isCinemaWaiting, filmId])

  return {
    page,
    isCinemaWaiting,
    replaceAddress: (address: string) => setPage({ ...page, ...takeTokenPrefix(address) }),
  }
}
