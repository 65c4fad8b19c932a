import { trackClick } from '@/core/reports/tracking'
import { store } from '@/core/state'

type Details = Parameters<typeof trackClick>[1]

export const trackSectionTap = (name: string, event: string, details?: Details) =>
  trackClick(name, {
    'action.event': event,
    mallId: store.getState().details.selectedMall,
    ...details,
  })
