import { useEffect, useEffectEvent, useRef, useState } from 'react'
import type { ScreenProps } from '@/core/navigation'
import { type CampaignData, FirebaseService } from '@/core/reports/analytics'
import { describeCampaign, trackPageView } from '@/core/reports/tracking'
import { describeVisit, getVisitParts } from '@/core/reports/visitTracking'
import { splash, useSplashPhase } from '@/core/splash'
import { store } from '@/core/state'
import type { HomeMember } from '@/features/home/screen/requests/useHomeMember'

async function trackHome(campaign: CampaignData | null | undefined) {
  const mallId = store.getState().details.selectedMall
  trackPageView('Home', {
    'action.event': 'PageView',
    'content.pageName': 'homepage',
    'content.siteSection': 'site_home',
    mallId,
    ...(await describeVisit()),
    ...describeCampaign(campaign),
  })
}

async function logOpening() {
  const [memberId, mallId] = getVisitParts()
  const { 'user.deviceID': deviceId } = await describeVisit()
  FirebaseService.logScreen('Home')
  FirebaseService.logEvent('Home', [memberId, deviceId, mallId].join('_'))
}

/**
 * Reports a view when the page is loaded, when the user changes, and when a campaign's link has led here. If
 * these happen together, they are one view. A campaign is only reported once.
 */
export function useVisitTracking({ navigation, route }: ScreenProps<'Home'>, member: HomeMember) {
  const campaign = route.params?.adobeDeeplinkData
  const isSeen = useSplashPhase() === 'over'
  const [isSeenAtOnce] = useState(isSeen)
  const waiting = useRef<ReturnType<typeof setTimeout>>(undefined)
  const trackVisit = () => {
    // Everything that is loaded under the splash video is reported as one view after it.
    if (splash.getPhase() !== 'over') return
    clearTimeout(waiting.current)
    waiting.current = setTimeout(() => {
      void trackHome(campaign)
      if (campaign) navigation.setParams({ adobeDeeplinkData: null })
    })
  }

  const track = useEffectEvent(trackVisit)
  useEffect(() => {
    if (!isSeen) return
    void logOpening()
    if (!isSeenAtOnce) track()
  }, [isSeen, isSeenAtOnce])
  useEffect(() => {
    if (campaign) track()
  }, [campaign])

  const content = member.profile ? JSON.stringify(member.profile.content) : undefined
  const lastContent = useRef(content)
  useEffect(() => {
    if (content && content !== lastContent.current) track()
    lastContent.current = content
  }, [content])
  return trackVisit
}
