import type * as phone from './codeReader'

/** Most browsers need a library to read codes, which would load its engine from its makers' servers. */
export const prepareCodeReader: typeof phone.prepareCodeReader = async () => {
  const [{ prepareZXingModule }, engine] = await Promise.all([
    import('barcode-detector'),
    import('zxing-wasm/reader/zxing_reader.wasm'),
  ])
  const address = engine.default
  prepareZXingModule({ overrides: { locateFile: () => address } })
}
