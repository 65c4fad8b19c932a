import type * as Phone from './developerPage'

export const offerDeveloperPage: typeof Phone.offerDeveloperPage = (path, _title, open) => {
  if (window.location.pathname === path) open()
}

export const widenPage: typeof Phone.widenPage = () => {
  const { classList } = document.documentElement
  classList.add('wide')
  return () => classList.remove('wide')
}
