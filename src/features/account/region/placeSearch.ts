import type { RegionNode } from './regionTree'

/** Whether a place bears the keyword in one of its three names. */
function isNamed({ nameLang1, nameLang2, nameLang3 }: RegionNode, keyword: string): boolean {
  const sought = keyword.toLowerCase()
  return [nameLang1, nameLang2, nameLang3].some(name => name?.toLowerCase().includes(sought))
}

/** The cities in which the keyword names something: the city, a district or a part of one. */
export function searchCities(cities: RegionNode[], keyword: string): RegionNode[] {
  if (keyword === '') return cities
  const holdsNamed = (place: RegionNode): boolean =>
    isNamed(place, keyword) || Boolean(place.children?.some(holdsNamed))
  return cities.filter(holdsNamed)
}

/** The districts with the keyword, whole, and of the others the parts that it names. */
export function searchDistricts(districts: RegionNode[], keyword: string): RegionNode[] {
  if (keyword === '') return districts
  return districts.flatMap(district => {
    if (isNamed(district, keyword)) return [district]
    const children = district.children?.filter(part => isNamed(part, keyword))
    return children?.length ? [{ ...district, children }] : []
  })
}
