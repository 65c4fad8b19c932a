const SHOWN_MS = 8000

const trayStyle =
  'position:fixed;top:12px;left:50%;transform:translateX(-50%);width:min(366px,calc(100% - 24px));' +
  'z-index:100000;display:grid;gap:8px'
const bannerStyle =
  'display:grid;gap:2px;padding:12px 16px;border:0;border-radius:20px;text-align:left;cursor:pointer;' +
  'font:15px/20px system-ui,sans-serif;color:#2D2926;background:#FFFFFF;' +
  'box-shadow:0 6px 24px rgba(66,51,25,.28)'

let tray: HTMLElement | null = null

function getTray(): HTMLElement {
  if (tray) return tray
  tray = document.createElement('div')
  tray.style.cssText = trayStyle
  // A screen reader reads out what appears in here.
  tray.setAttribute('aria-live', 'polite')
  document.body.append(tray)
  return tray
}

/** Shows a message at the top of the page for a moment, like a phone's system. */
export function showBanner(title: string, body: string, onTap: () => void): void {
  const banner = document.createElement('button')
  banner.type = 'button'
  banner.style.cssText = bannerStyle
  const heading = document.createElement('strong')
  heading.textContent = title
  const text = document.createElement('span')
  text.textContent = body
  banner.append(heading, text)
  banner.addEventListener('click', () => {
    banner.remove()
    onTap()
  })
  getTray().append(banner)
  setTimeout(() => banner.remove(), SHOWN_MS)
}
