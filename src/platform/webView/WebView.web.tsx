import { useEffect, useEffectEvent, useId, useImperativeHandle, useRef } from 'react'
import { View } from 'react-native'
import { links } from '../links'
import { isFrameMessage, withFrameScript, type FrameMessage } from './framePage'
import { isWebAddress } from './pageAddress'
import type { WebViewProps, WebViewSource } from './webView.types'

type Visit = { url: string; source: WebViewSource }

const isSameAddress = (one: string, other: string) =>
  URL.canParse(one) && URL.canParse(other) && new URL(one).href === new URL(other).href

const isFrom = (origin: string, url: string) => URL.canParse(url) && new URL(url).origin === origin

/**
 * A page of another site keeps its own cookies and storage. HTML texts, and pages from the server
 * that the app itself came from, would get at the app's: they run as strangers.
 */
function getSandbox(source: WebViewSource | null, isSilent: boolean): string {
  const isForeign = source && 'uri' in source && !isFrom(window.location.origin, source.uri)
  return [
    'allow-scripts allow-forms allow-popups allow-popups-to-escape-sandbox',
    isForeign ? 'allow-same-origin' : '',
    isSilent ? '' : 'allow-modals',
  ].join(' ')
}

function show(frame: HTMLIFrameElement, source: WebViewSource) {
  if ('html' in source) {
    frame.srcdoc = withFrameScript(source.html)
    return
  }
  frame.removeAttribute('srcdoc')
  // The browser's own back button stays the app's: a replaced page leaves no entry behind.
  if (source.method === 'POST') postInto(frame, source.uri, source.body ?? '')
  else frame.contentWindow?.location.replace(source.uri)
}

function postInto(frame: HTMLIFrameElement, url: string, body: string) {
  const form = document.createElement('form')
  form.method = 'post'
  form.action = url
  form.target = frame.name
  new URLSearchParams(body).forEach((value, name) => {
    const field = document.createElement('input')
    field.type = 'hidden'
    field.name = name
    field.value = value
    form.append(field)
  })
  document.body.append(form)
  form.submit()
  form.remove()
}

export function WebView({ ref, source, style, ...props }: WebViewProps) {
  const frame = useRef<HTMLIFrameElement>(null)
  const visits = useRef<Visit[]>([])
  const isPageExpected = useRef(false)
  const name = useId()

  function report(isLoading: boolean) {
    const url = visits.current.at(-1)?.url ?? 'about:blank'
    const canGoBack = visits.current.length > 1
    props.onNavigationStateChange?.({ url, isLoading, canGoBack })
  }

  function load(visit: Visit) {
    if (!frame.current) return
    isPageExpected.current = true
    show(frame.current, visit.source)
    props.onLoadStart?.(visit.url)
    report(true)
  }

  function visit(source: WebViewSource) {
    const next = { url: 'uri' in source ? source.uri : 'about:srcdoc', source }
    visits.current.push(next)
    load(next)
  }

  function reload() {
    const current = visits.current.at(-1)
    if (current) load(current)
  }

  useImperativeHandle(ref, () => ({
    reload,
    goBack() {
      if (visits.current.length > 1) visits.current.pop()
      reload()
    },
    stopLoading() {},
    runScript() {},
  }))

  function follow(url: string) {
    if (!isWebAddress(url)) links.open(url).catch(() => undefined)
    else if (props.onShouldStartLoad?.(url) ?? true) visit({ uri: url })
  }

  /** Forms, scripts and redirects lead to pages that the app could not be asked about before. */
  function arrive(url: string) {
    const current = visits.current.at(-1)
    const isRedirected = isPageExpected.current
    isPageExpected.current = false
    if (!current || isSameAddress(current.url, url)) return
    if (props.onShouldStartLoad?.(url) ?? true) {
      if (isRedirected) current.url = url
      else visits.current.push({ url, source: { uri: url } })
      report(false)
      props.onLoadEnd?.(url)
    } else if (!isRedirected) {
      load(current)
    }
  }

  function receive({ kind, url = '', data = '' }: FrameMessage) {
    const pageUrl = visits.current.at(-1)?.url ?? ''
    if (kind === 'load') arrive(url)
    else if (kind === 'navigate') follow(url)
    else if (kind === 'open' && props.catchesNewWindows) props.onMessage?.(url, pageUrl)
    else if (kind === 'open') follow(url)
    else if (kind === 'message') props.onMessage?.(data, pageUrl)
    else if (kind === 'height') props.onContentHeight?.(Number(data))
  }

  const receiveEvent = useEffectEvent(({ source, origin, data }: MessageEvent<unknown>) => {
    if (source !== frame.current?.contentWindow || !isFrameMessage(data)) return
    // A page may not pass for one of another site. Pages without storage have no origin to compare.
    const isHonest = data.kind !== 'load' || origin === 'null' || isFrom(origin, data.url ?? '')
    if (isHonest) receive(data)
  })
  useEffect(() => {
    const listener = (event: MessageEvent) => receiveEvent(event)
    window.addEventListener('message', listener)
    return () => window.removeEventListener('message', listener)
  }, [])

  const openSource = useEffectEvent(() => {
    if (!source) return
    if ('html' in source || isWebAddress(source.uri)) visit(source)
    else links.open(source.uri).catch(() => undefined)
  })
  const sourceText = JSON.stringify(source)
  useEffect(() => openSource(), [sourceText])

  function finish() {
    const current = visits.current.at(-1)
    if (!current) return
    report(false)
    props.onLoadEnd?.(current.url)
  }

  return (
    <View style={style}>
      <iframe
        ref={frame}
        name={name}
        title={props.label}
        sandbox={getSandbox(source, props.catchesNewWindows ?? false)}
        scrolling={props.scrollEnabled === false ? 'no' : undefined}
        allowFullScreen
        onLoad={finish}
        style={{ border: 0, width: '100%', height: '100%' }}
      />
    </View>
  )
}
