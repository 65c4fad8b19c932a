import type { RegionNode } from './regionTree'

function isNamed({ nameLang1, nameLang2, nameLang3 }: RegionNode, keyword: string): boolean {
  const sought = keyword.toLowerCase()
  return [nameLang1, nameLang2, nameLang3].some(name => name?.toLowerCase().includes(sought))
}

/** The cities that match the keyword, or contain a district or sub-district that does. */
export function searchCities(cities: RegionNode[], keyword: string): RegionNode[] {
  if (keyword === '') return cities
  const holdsNamed = (place: RegionNode): boolean =>
    isNamed(place, keyword) || Boolean(place.children?.some(holdsNamed))
  return cities.filter(holdsNamed)
}

/** Districts that match the keyword, with all their parts, and otherwise only the parts that match. */
export function searchDistricts(districts: RegionNode[], keyword: string): RegionNode[] {
  if (keyword === '') return districts
  return districts.flatMap(district => {
    if (isNamed(district, keyword)) return [district]
    const children = district.children?.filter(part => isNamed(part, keyword))
    return children?.length ? [{ ...district, children }] : []
  })
}
