/*
 * Tells the app what a phone's web view would have told it. In a browser the app shows a page in an
 * iframe and cannot look inside, so the page reports with window.parent.postMessage:
 *
 *   { source: 'qelo-page', kind: 'load', url }         this page is shown
 *   { source: 'qelo-page', kind: 'navigate', url }     a link was tapped; the app decides and loads it
 *   { source: 'qelo-page', kind: 'open', url }         a link for a new window was tapped
 *   { source: 'qelo-page', kind: 'message', data }     the page posted this text to the app
 *   { source: 'qelo-page', kind: 'height', data }      the height of the page's content, in points
 *
 * On a phone, or in its own browser window, the page needs none of this.
 */
;(function () {
  if (window.parent === window || window.ReactNativeWebView) return

  function tell(message) {
    message.source = 'qelo-page'
    window.parent.postMessage(message, '*')
  }

  window.ReactNativeWebView = {
    postMessage: function (text) {
      tell({ kind: 'message', data: String(text) })
    },
  }

  document.addEventListener('click', function (event) {
    var link = event.target.closest('a[href]')
    if (!link || link.getAttribute('href')[0] === '#') return
    event.preventDefault()
    tell({ kind: link.target === '_blank' ? 'open' : 'navigate', url: link.href })
  })

  tell({ kind: 'load', url: window.location.href })

  function tellHeight() {
    tell({ kind: 'height', data: String(document.body.scrollHeight) })
  }
  new ResizeObserver(tellHeight).observe(document.body)
})()
