import './timeZone'
import files from '@fastify/static'
import Fastify, { type FastifyInstance, type FastifyReply, type FastifyRequest } from 'fastify'
import { resolve } from 'node:path'
import { promisify } from 'node:util'
import { gzip } from 'node:zlib'
import { isServiceAddress } from './addresses'
import { acceptBodies, fieldsOf, isUntypedJson, textOf } from './core/bodies'
import { Context } from './core/context'
import { addControlDoor } from './core/control'
import { refusal, refusals } from './core/replies'
import { addFilmLists } from './services/cinema/filmLists'
import { addContent } from './services/content/content'
import { addPromotionFiles } from './services/content/promotionFiles'
import { addDiningPartner } from './services/diningPartner/diningPartner'
import { addPickupOrders } from './services/diningPartner/pickupOrders'
import { addSteeringFiles } from './services/files/steeringFiles'
import { addGateways } from './services/gateways/gateways'
import { addHomeFresh } from './services/homeFresh/homeFresh'
import { addMapTiles } from './services/map/mapTiles'
import { addMemberService } from './services/member/member'
import { addPages } from './services/pages/pages'
import { addAutopay } from './services/parking/autopay'
import { addParking } from './services/parking/parking'
import { addCardWallet } from './services/payment/cardWallet'
import { addParkingFees } from './services/payment/parkingFees'
import { addRewardGateway } from './services/payment/rewardGateway'
import { addPictures } from './services/pictures/pictures'
import { addVideos } from './services/pictures/videos'
import { addPointDollarServer } from './services/pointDollar/pointDollar'
import { addPushBackEnd } from './services/push/push'
import { addSingleSignOn } from './services/sso/sso'
import { addWashrooms } from './services/washrooms/washrooms'
import { isServiceLanguage } from './world/texts'

export type BackendOptions = {
  /** A folder of web files to serve at "/": the browser's release build. */
  webFolder?: string
  /** The address for clients, if a proxy hides it from the stand-in. */
  publicUrl?: string
}

/** Creates the stand-in for all services of the app, which can then listen on any port. */
export async function createBackend(options: BackendOptions = {}): Promise<FastifyInstance> {
  const app = Fastify({
    forceCloseConnections: true,
    // If a kept connection breaks, browsers silently repeat the call, so a cut one would go unnoticed.
    maxRequestsPerSocket: 1,
    frameworkErrors: (error, request, reply) => void answerFailure(error, request, reply),
  })
  // Has to be first: after a plugin was awaited, it would not apply to the routes.
  app.setErrorHandler(answerFailure)
  const context = new Context(options.publicUrl?.replace(/\/$/, ''))

  app.addHook('onRequest', async (request, reply) => {
    if (isControl(request)) return
    allowOtherOrigins(request, reply)
    if (request.method === 'OPTIONS') return reply.code(204).send()
    if (!isAppFile(request)) context.calls.arrive(request)
  })
  await acceptBodies(app)
  app.addHook('preHandler', async (request, reply) => {
    if (isControl(request)) return
    context.calls.addBody(request)
    if (await context.answers.give(request, reply)) return reply
    if (isUntypedJson(request)) return reply.code(415).send(refusal(refusals.badInput, 'eng'))
  })
  app.addHook('preClose', () => context.devices.close())

  addControlDoor(app, context)
  addDeviceDoor(app, context)
  addContent(app, context)
  addPromotionFiles(app, context)
  addDiningPartner(app, context)
  addPickupOrders(app, context)
  addSteeringFiles(app, context)
  addMemberService(app, context)
  addGateways(app, context)
  addHomeFresh(app, context)
  addCardWallet(app, context)
  addParkingFees(app, context)
  addRewardGateway(app, context)
  addParking(app, context)
  addAutopay(app, context)
  addPointDollarServer(app, context)
  addPushBackEnd(app, context)
  addSingleSignOn(app, context)
  addWashrooms(app)
  addFilmLists(app, context)
  addPictures(app)
  addMapTiles(app)
  addPages(app, context)
  await addVideos(app)
  await addWebFiles(app, options.webFolder)
  return app
}

/** Replaces the services of a phone's maker: messages, and addresses for analytics and crash reports. */
function addDeviceDoor(app: FastifyInstance, context: Context): void {
  app.get<{ Querystring: Record<string, unknown> }>('/_device/events', async (request, reply) => {
    const token = textOf(request.query, 'token')
    if (token === '') return reply.code(400).send({ error: '"token" is missing' })
    context.devices.listen(token, reply)
  })
  // These reports are only added to the list of calls.
  app.post('/_device/analytics', (_request, reply) => reply.code(204).send())
  app.post('/_device/crash', (_request, reply) => reply.code(204).send())
  app.post('/_device/wechat', (_request, reply) => reply.code(204).send())
}

/**
 * Most files of the build have a hash in their names, which changes with their content, and can be cached for
 * ever.
 */
const cachingOf = (path: string) =>
  /[.-][0-9a-f]{32}\./.test(path) ? 'public, max-age=31536000, immutable' : 'no-cache'

/** Shorter texts are not worth compressing. */
const SHORT = 1000

async function compressText(request: FastifyRequest, reply: FastifyReply, payload: unknown) {
  const isAccepted = request.headers['accept-encoding']?.includes('gzip')
  if (typeof payload !== 'string' || payload.length < SHORT || !isAccepted) return payload
  reply.header('content-encoding', 'gzip')
  return promisify(gzip)(payload)
}

async function addWebFiles(app: FastifyInstance, folder: string | undefined): Promise<void> {
  if (folder) {
    // Real hosts compress as well, so the app is as fast here on a slow connection.
    app.addHook('onSend', compressText)
    await app.register(files, {
      root: resolve(folder),
      prefix: '/',
      // The preview also has compressed files; others are sent uncompressed.
      preCompressed: true,
      cacheControl: false,
      setHeaders: (reply, path) => void reply.setHeader('cache-control', cachingOf(path)),
    })
  }
  app.setNotFoundHandler((request, reply) => {
    const isPage = request.method === 'GET' && request.headers.accept?.includes('text/html')
    if (folder && isPage && !isServiceAddress(request.url)) return reply.sendFile('index.html')
    return reply.code(404).send({ error: `Nothing answers ${request.method} ${request.url}` })
  })
}

function answerFailure(error: unknown, request: FastifyRequest, reply: FastifyReply) {
  const code = statusCodeOf(error)
  if (code >= 500) console.error(`${request.method} ${request.url}`, error)
  const language = textOf(fieldsOf({ body: request.params }), 'language')
  const kind = code >= 500 ? refusals.failure : refusals.badInput
  return reply.code(code).send(refusal(kind, isServiceLanguage(language) ? language : 'eng'))
}

function statusCodeOf(error: unknown): number {
  const code =
    typeof error === 'object' && error !== null && 'statusCode' in error && error.statusCode
  return typeof code === 'number' ? code : 500
}

function isControl({ url }: FastifyRequest): boolean {
  return url.startsWith('/_control')
}

/** The app's own files don't count as calls to a service. */
function isAppFile({ url, routeOptions }: FastifyRequest): boolean {
  return routeOptions.url === '/*' && !isServiceAddress(url)
}

function allowOtherOrigins({ headers }: FastifyRequest, reply: FastifyReply): void {
  reply.headers({
    'access-control-allow-origin': headers.origin ?? '*',
    'access-control-allow-methods': 'GET, POST',
    'access-control-allow-headers': headers['access-control-request-headers'] ?? '*',
    'access-control-max-age': '7200',
    vary: 'Origin, Accept-Encoding',
  })
}
