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

// A double tap sends a form once. Who comes back to it can send it again.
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

// No system opens the app's links in a browser: the stand-in does, in the app that runs there. It lets
// only this machine do so, which leaves the link to the phone everywhere else.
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

// Another app's page goes when it opens this one. Where it had to take the app's place, the app is behind
// it in the history, with the page's own form in between.
function leave() {
  window.close()
  setTimeout(function () {
    window.history.go(-2)
  })
}
