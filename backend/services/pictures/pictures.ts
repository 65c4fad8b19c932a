import type { FastifyInstance } from 'fastify'
import { readFile, readdir } from 'node:fs/promises'
import { join } from 'node:path'
import sharp from 'sharp'
import { writeCaption } from './captions'

const SOURCES = join(__dirname, '../../world/pictures')

/** The available widths. Requests for others get the next larger one, so that only a few sizes are kept. */
const WIDTHS = [100, 200, 400, 600, 780, 1200, 1560, 3000]

type Route = {
  Params: { folder: string; file: string }
  Querystring: { w?: string; caption?: string }
}

/**
 * The sample world's pictures, drawn as SVG and served as phones like them:
 * `/pictures/malls/zarvo-cover.jpg?w=780`, or `.png` where the ground shows through. With `&caption=News`, a
 * banner or an advertisement says what it promotes. Each is drawn when it is first asked for, as that takes a moment.
 */
export function addPictures(app: FastifyInstance): void {
  const drawn = new Map<string, Promise<Buffer>>()

  app.get<Route>('/pictures/:folder/:file', async ({ params, query }, reply) => {
    const [name = '', kind = ''] = params.file.split('.')
    const source = await findSource(params.folder, name)
    if (!source || (kind !== 'jpg' && kind !== 'png')) return reply.callNotFound()

    const width = WIDTHS.find(step => step >= (Number(query.w) || 780)) ?? WIDTHS.at(-1)!
    const key = [source, kind, width, query.caption].join(' ')
    if (!drawn.has(key)) drawn.set(key, draw(source, kind, width, query.caption))
    reply.header('cache-control', 'public, max-age=86400')
    return reply.type(kind === 'jpg' ? 'image/jpeg' : 'image/png').send(await drawn.get(key))
  })
}

/** Only finds names that are in the folders' own lists, so that a request can't read other files. */
async function findSource(folder: string, name: string): Promise<string | null> {
  if (!(await readdir(SOURCES)).includes(folder)) return null
  const hasPicture = (await readdir(join(SOURCES, folder))).includes(`${name}.svg`)
  return hasPicture ? join(SOURCES, folder, `${name}.svg`) : null
}

async function draw(source: string, kind: 'jpg' | 'png', width: number, caption?: string) {
  const svg = await readFile(source)
  const { width: ownWidth = width } = await sharp(svg).metadata()
  // At 72 points to the inch, a drawing has its natural size. Larger pictures need more to stay sharp.
  const density = 72 * Math.max(1, Math.ceil(width / ownWidth))
  const plain = sharp(svg, { density }).resize({ width })
  const picture = caption ? sharp(await writeCaption(await plain.png().toBuffer(), caption)) : plain
  return kind === 'png' ? picture.png().toBuffer() : picture.jpeg({ quality: 82 }).toBuffer()
}
