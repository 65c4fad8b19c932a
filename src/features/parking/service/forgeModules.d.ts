// The library's own types only cover the whole library, which is ten times as large.

declare module 'node-forge/lib/cipher' {
  import type { cipher } from 'node-forge'
  export const createCipher: typeof cipher.createCipher
}

declare module 'node-forge/lib/des' {}

declare module 'node-forge/lib/util' {
  import type { util } from 'node-forge'
  export const createBuffer: typeof util.createBuffer
  export const encode64: typeof util.encode64
}
