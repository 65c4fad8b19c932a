import type { FastifyInstance } from 'fastify'
import { addresses } from '../../addresses'
import type { Context } from '../../core/context'
import { findMall } from '../../world/malls'
import { categories } from '../../world/shops'
import { buildMallDetailFile } from './mallDetailFile'
import { buildMallFile } from './mallFile'

/** The host of static files, which the app reads unchanged. */
export function addContent(app: FastifyInstance, context: Context): void {
  const base = addresses.API_BASE_URL

  app.get(`${base}mall.json`, request => buildMallFile(context.origin(request)))

  // The lowest supported versions; the second one is for iOS.
  app.get(`${base}version.json`, () => ({
    version: [{ android_version: '5.16.0', version_number: '5.16.0' }],
  }))

  app.get(`${base}shop_cat.json`, () => ({
    shop_cat: categories.map(({ id, parentId, kind, name }) => ({
      id: String(id),
      parent_id: parentId === null ? '' : String(parentId),
      type: kind,
      category_name: name,
    })),
  }))

  app.get<{ Params: { id: string } }>(`${base}:id(^\\d+).json`, (request, reply) => {
    const mall = findMall(Number(request.params.id))
    return mall ? buildMallDetailFile(mall, context.origin(request)) : reply.callNotFound()
  })
}
