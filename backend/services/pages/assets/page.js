/* A button with data-message posts that text to the app, as a site's own script would. */
document.addEventListener('click', function (event) {
  var button = event.target.closest('[data-message]')
  if (button && window.ReactNativeWebView) {
    window.ReactNativeWebView.postMessage(button.dataset.message)
  }
})
