import type { FastifyInstance } from 'fastify'
import { addresses } from '../../addresses'
import type { Context } from '../../core/context'
import { featureCategories } from '../../world/rewardCategories'

/** The first gateway: the groups of rewards for the home page. */
export function addFeatureCategories(app: FastifyInstance, context: Context): void {
  app.get(`${addresses.API_GATEWAY}featureCategory/list`, request => ({
    featureCategoryList: featureCategories.map(
      ({ id, name, picture, membership = null, categoryIds = [] }) => ({
        featureCategoryId: id,
        featureCategoryNameEn: name.en,
        featureCategoryNameTch: name.tc,
        featureCategoryNameSch: name.sc,
        featureCategoryImage: `${context.origin(request)}/pictures/rewards/${picture}.jpg?w=400`,
        featureCategoryDisplayToMembership: membership !== null,
        featureCategoryMembership: membership,
        featureSiteCategoryIdList: categoryIds,
      }),
    ),
  }))
}
