/** The frame itself reports its height late, and only in view. The text's scripts are not run here. */
export function measurePage(html: string, width: number): number {
  const frame = document.createElement('iframe')
  frame.sandbox.add('allow-same-origin')
  frame.style.cssText = `position: fixed; visibility: hidden; border: 0; height: 0; width: ${width}px`
  document.body.append(frame)
  const page = frame.contentDocument!
  page.open()
  page.write(html)
  page.close()
  const { height } = page.documentElement.getBoundingClientRect()
  frame.remove()
  return Math.ceil(height)
}
