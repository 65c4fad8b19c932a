import type { Mall } from '@/core/database/records'

/** Adds the mall to the favourites, where the programme's malls come first, or removes it. */
export function toggleFavorite(favorites: readonly Mall[], mall: Mall): Mall[] {
  const others = favorites.filter(({ id }) => id !== mall.id)
  if (others.length < favorites.length) return others
  const place = mall.isParticipatingMall
    ? favorites.findIndex(({ isParticipatingMall }) => !isParticipatingMall)
    : -1
  return place < 0 ? [...favorites, mall] : insert(favorites, place, mall)
}

export function moveFavorite(favorites: readonly Mall[], from: number, to: number): Mall[] {
  const mall = favorites[from]
  if (!mall || to < 0 || to >= favorites.length) return [...favorites]
  return insert(
    favorites.filter(other => other !== mall),
    to,
    mall,
  )
}

const insert = (malls: readonly Mall[], place: number, mall: Mall) => [
  ...malls.slice(0, place),
  mall,
  ...malls.slice(place),
]
