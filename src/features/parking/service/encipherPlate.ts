import dayjs from 'dayjs'
import { buildSettings } from '@/core/settings/buildSettings'

async function loadCipher() {
  const [{ createCipher }, { createBuffer, encode64 }] = await Promise.all([
    import('node-forge/lib/cipher'),
    import('node-forge/lib/util'),
    // Teaches the cipher Triple-DES.
    import('node-forge/lib/des'),
  ])
  return { createCipher, createBuffer, encode64 }
}

/** A plate as the car-location service takes it. What is made on one day is no good on the next. */
export async function encipherPlate(plateNo: string): Promise<string> {
  const { createCipher, createBuffer, encode64 } = await loadCipher()
  const cipher = createCipher('3DES-CBC', buildSettings.CAR_LOCATION_KEY)
  cipher.start({ iv: dayjs().format('YYYYMMDD') })
  cipher.update(createBuffer(JSON.stringify({ plateNo }), 'utf8'))
  cipher.finish()
  return encode64(cipher.output.getBytes())
}
