import { ORBA_MALL } from '@/core/settings/constants'
import { getInfoByData } from '@/features/malls/records/jsonTexts'
import { mallDBHelper } from '@/features/malls/records/mallDBHelper'

type PhaseEntry = { ticket_api?: string; Mensori_api?: string }

/** The restaurant partner's addresses for a mall: up to two for each of its buildings. */
export function getAllDiningAPIURL(mallId: number): string[] {
  const phases = getInfoByData<PhaseEntry>(mallDBHelper.getMallObjById(mallId)?.phase)
  const addresses = phases.flatMap(({ ticket_api, Mensori_api }) => [ticket_api, Mensori_api])
  return addresses.flatMap(address => address || [])
}

/** One mall's server has no file names in its addresses. */
export function fixPartnerAddress(address: string, mallId: number): string {
  const isAsItIs = mallId !== ORBA_MALL || address.includes('mensori_mobile')
  return isAsItIs ? address : address.replace('.ashx', '')
}
