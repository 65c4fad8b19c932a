import { i18n } from '@/core/language/i18n'
import { VIP_MALL_LANG_TAG } from '@/core/language/langTags'
import type { MasterData, MasterDataEntry, MemberProfile } from '@/core/member/memberReplies'
import { regionLists } from './regionLists'

/** A place where members live: a country, a city, a district or a part of one. */
export type RegionNode = MasterDataEntry & {
  /** In the interface's language. */
  name: string
  children?: RegionNode[]
}

/** The service's entries for "none of these", which are not offered. */
const fillers = ['N/A', 'Undefined']
const ALL_REGIONS = 'All Regions'

/** The countries of new members who have not chosen one yet. */
const untoldCountries = [0, 290000006]
const HONG_KONG = 290000002

function toNodes(entries: MasterDataEntry[] = [], below?: RegionNode[]): RegionNode[] {
  const childrenOf = new Map<number | null, RegionNode[]>()
  for (const child of below ?? []) {
    const siblings = childrenOf.get(child.parentId)
    if (siblings) siblings.push(child)
    else childrenOf.set(child.parentId, [child])
  }
  return entries
    .filter(({ nameLang1 }) => !fillers.includes(nameLang1))
    .map(entry => ({
      ...entry,
      name: entry[VIP_MALL_LANG_TAG[i18n.locale]],
      ...(below && { children: childrenOf.get(entry.masterDataId) ?? [] }),
    }))
}

/** The countries that a member can choose, each with the places in it. */
export function buildRegionTree(masterData: MasterData): RegionNode[] {
  const subDistricts = toNodes(masterData[regionLists.subDistricts])
  const districts = toNodes(masterData[regionLists.districts], subDistricts)
  const cities = toNodes(masterData[regionLists.cities], districts)
  const countries = toNodes(masterData[regionLists.countries], cities)
  return countries.filter(({ nameLang1 }) => nameLang1 !== ALL_REGIONS)
}

type Id = number | '' | null | undefined

/** The `masterDataId` of each level that is chosen. */
export type RegionIds = { country?: Id; city?: Id; district?: Id; subDistrict?: Id }

export type Region = { [Level in keyof RegionIds]: RegionNode | undefined }

const find = (nodes: RegionNode[] | undefined, id: Id) =>
  nodes?.find(({ masterDataId }) => masterDataId === id)

/** The chosen places. A place that is not part of the one above is ignored. */
export function findRegion(countries: RegionNode[], ids: RegionIds): Region {
  const country = find(countries, ids.country)
  const city = find(country?.children, ids.city)
  const district = find(city?.children, ids.district)
  const subDistrict = find(district?.children, ids.subDistrict)
  return { country, city, district, subDistrict }
}

export function getHomeRegion({ country, city, district, subDistrict }: MemberProfile): RegionIds {
  const isUntold = country != null && untoldCountries.includes(country)
  return { country: isUntold ? HONG_KONG : country, city, district, subDistrict }
}

export const hasNoCities = ({ country }: Region) => country?.children?.length === 0

export const isPlaceChosen = (region: Region) => region.city !== undefined || hasNoCities(region)

/** A level without places gets the service's entry for "none"; a district left open is an empty text. */
export function getSentRegion(region: Region, masterData: MasterData) {
  const findFiller = (list: number, above: RegionNode | undefined, aboveId: number | undefined) => {
    if (aboveId === undefined || above?.children?.length) return undefined
    return masterData[list]?.find(({ parentId }) => parentId === aboveId)?.masterDataId
  }
  const { cities, districts, subDistricts } = regionLists
  const country = region.country?.masterDataId
  const city = region.city?.masterDataId ?? findFiller(cities, region.country, country)
  const district = region.district?.masterDataId ?? findFiller(districts, region.city, city)
  const subDistrict =
    region.subDistrict?.masterDataId ?? findFiller(subDistricts, region.district, district)
  return { country, city, district: district ?? '', subDistrict: subDistrict ?? '' } as const
}

export type SentRegion = ReturnType<typeof getSentRegion>
