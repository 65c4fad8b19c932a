import type { FastifyInstance } from 'fastify'
import { drawTile } from './drawTile'

type Route = { Params: { zoom: string; column: string; row: string } }

const MAX_ZOOM = 19

/** Infinity, which is outside of every map, for anything but a whole number. */
const toNumber = (text: string) => (/^\d+$/.test(text) ? Number(text) : Infinity)

/** The pictures for the app's map in a browser. */
export function addMapTiles(app: FastifyInstance): void {
  app.get<Route>('/map-tiles/:zoom/:column/:row.svg', async ({ params }, reply) => {
    const [zoom, column, row] = [
      toNumber(params.zoom),
      toNumber(params.column),
      toNumber(params.row),
    ]
    if (zoom > MAX_ZOOM || Math.max(column, row) >= 2 ** zoom) return reply.callNotFound()
    reply.header('cache-control', 'public, max-age=86400')
    return reply.type('image/svg+xml').send(drawTile({ zoom, column, row }))
  })
}
