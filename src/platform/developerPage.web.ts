import type * as Phone from './developerPage'

export const offerDeveloperPage: typeof Phone.offerDeveloperPage = (path, _title, open) => {
  if (window.location.pathname === path) open()
}
