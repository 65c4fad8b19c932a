/* A button with data-message posts that text to the app, as a site's own script would. */
document.addEventListener('click', function (event) {
  var button = event.target.closest('[data-message]')
  if (button && window.ReactNativeWebView) {
    window.ReactNativeWebView.postMessage(button.dataset.message)
  }
})

document.querySelectorAll('[data-message-at-start]').forEach(function (element) {
  if (window.ReactNativeWebView) {
    window.ReactNativeWebView.postMessage(element.dataset.messageAtStart)
  }
})

// A double tap sends a form only once. After coming back to the page, it can be sent again.
document.addEventListener('submit', function (event) {
  var form = event.target
  if ('sent' in form.dataset) event.preventDefault()
  form.dataset.sent = ''
})
window.addEventListener('pageshow', function () {
  document.querySelectorAll('[data-sent]').forEach(function (form) {
    delete form.dataset.sent
  })
})

// In a browser no system opens the app's links, so the stand-in back end opens them in the browser's app.
// It accepts this only from its own machine. Elsewhere the phone opens the link.
document.addEventListener('click', function (event) {
  var link = event.target.closest('a[href^="dizeveredid:"]')
  if (!link || window.ReactNativeWebView) return
  event.preventDefault()
  fetch('/_control/link', {
    method: 'POST',
    headers: { 'content-type': 'application/json' },
    body: JSON.stringify({ url: link.href }),
  }).then(function (reply) {
    if (!reply.ok) window.location.href = link.href
    else if ('leaves' in link.dataset) leave()
  })
})

// Closes another app's page once it has opened this app. If the page replaced the app in the same window,
// the app is two steps back in the history, before the page's own form.
function leave() {
  window.close()
  setTimeout(function () {
    window.history.go(-2)
  })
}
