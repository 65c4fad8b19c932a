import multipart, { type MultipartFile, type MultipartValue } from '@fastify/multipart'
import type { FastifyInstance, FastifyRequest } from 'fastify'

export type UploadedFile = { filename: string; mimetype: string; bytes: Buffer }

export type Fields = Record<string, unknown>

const LARGEST_BODY = 15 * 1024 * 1024

/**
 * Takes every body that a client may send: a form becomes a record of its texts and files, JSON its
 * value, and anything else stays a text, for the service that gets it to judge.
 */
export async function acceptBodies(app: FastifyInstance): Promise<void> {
  app.removeAllContentTypeParsers()
  const limits = { fileSize: LARGEST_BODY, files: 10 }
  await app.register(multipart, { attachFieldsToBody: true, limits })
  const options = { parseAs: 'string' as const, bodyLimit: LARGEST_BODY }
  app.addContentTypeParser<string>('*', options, (_request, body, done) => {
    done(null, parseText(body))
  })
  app.addHook('preValidation', async request => {
    if (request.isMultipart()) request.body = await readForm(request.body as FormParts)
  })
}

export function isFile(value: unknown): value is UploadedFile {
  return typeof value === 'object' && value !== null && 'bytes' in value && 'filename' in value
}

/** The fields of a JSON object or a form; an empty record when the body is anything else. */
export function fieldsOf({ body }: Pick<FastifyRequest, 'body'>): Fields {
  return typeof body === 'object' && body !== null && !Array.isArray(body) ? (body as Fields) : {}
}

export function textOf(fields: Fields, name: string): string {
  const value = Object.hasOwn(fields, name) ? fields[name] : undefined
  if (typeof value === 'string') return value.trim()
  return typeof value === 'number' ? String(value) : ''
}

/** A whole number, given as a number or as its text; null for everything else. */
export function numberOf(fields: Fields, name: string): number | null {
  const text = textOf(fields, name)
  return /^-?\d{1,12}$/.test(text) ? Number(text) : null
}

/** Decodes a text from an address; one that was not encoded properly stays as it is. */
export function decodeText(text: string): string {
  try {
    return decodeURIComponent(text)
  } catch {
    return text
  }
}

function parseText(text: string): unknown {
  if (!/^\s*[[{]/.test(text)) return text === '' ? undefined : text
  try {
    return JSON.parse(text) as unknown
  } catch {
    return text
  }
}

type FormParts = Record<string, FormPart | FormPart[]> | undefined
type FormPart = MultipartFile | MultipartValue

async function readForm(parts: FormParts): Promise<Fields> {
  const fields: Fields = {}
  for (const [name, value] of Object.entries(parts ?? {})) {
    const part = Array.isArray(value) ? value[0] : value
    if (part?.type === 'file') {
      const { filename, mimetype } = part
      fields[name] = { filename, mimetype, bytes: await part.toBuffer() }
    } else if (part) {
      fields[name] = part.value
    }
  }
  return fields
}
