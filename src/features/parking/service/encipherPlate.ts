import dayjs from 'dayjs'
import { buildSettings } from '@/core/settings/buildSettings'

async function loadCipher() {
  const [{ createCipher }, { createBuffer, encode64 }] = await Promise.all([
    import('node-forge/lib/cipher'),
    import('node-forge/lib/util'),
    // Adds Triple-DES to the cipher.
    import('node-forge/lib/des'),
  ])
  return { createCipher, createBuffer, encode64 }
}

/** Encrypts a plate for the car-location service. The result is only valid on the same day. */
export async function encipherPlate(plateNo: string): Promise<string> {
  const { createCipher, createBuffer, encode64 } = await loadCipher()
  const cipher = createCipher('3DES-CBC', buildSettings.CAR_LOCATION_KEY)
  cipher.start({ iv: dayjs().format('YYYYMMDD') })
  cipher.update(createBuffer(JSON.stringify({ plateNo }), 'utf8'))
  cipher.finish()
  return encode64(cipher.output.getBytes())
}
