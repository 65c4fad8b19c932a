import type { FastifyInstance } from 'fastify'
import { addresses } from '../../addresses'
import type { Context } from '../../core/context'
import type { LangText } from '../../world/texts'

type FeatureCategory = { id: number; name: LangText; picture: string; membership?: string }

const featureCategories: readonly FeatureCategory[] = [
  {
    id: 41,
    name: { en: 'A Table for Two', tc: '二人餐桌', sc: '双人餐桌' },
    picture: 'afternoon-tea',
  },
  {
    id: 42,
    name: { en: 'Made by Hand', tc: '手作時光', sc: '手作时光' },
    picture: 'ceramic-workshop',
  },
  {
    // Members of the harbour hotel's club alone see this one.
    id: 43,
    name: { en: 'Harbour Stays', tc: '海港住宿', sc: '海港住宿' },
    picture: 'hotel-night',
    membership: 'harlune-club',
  },
]

/** The first gateway: the groups of rewards that the home page features. */
export function addFeatureCategories(app: FastifyInstance, context: Context): void {
  app.get(`${addresses.API_GATEWAY}featureCategory/list`, request => ({
    featureCategoryList: featureCategories.map(({ id, name, picture, membership = null }) => ({
      featureCategoryId: id,
      featureCategoryNameEn: name.en,
      featureCategoryNameTch: name.tc,
      featureCategoryNameSch: name.sc,
      featureCategoryImage: `${context.origin(request)}/pictures/rewards/${picture}.jpg?w=400`,
      featureCategoryDisplayToMembership: membership !== null,
      featureCategoryMembership: membership,
      featureSiteCategoryIdList: [],
    })),
  }))
}
