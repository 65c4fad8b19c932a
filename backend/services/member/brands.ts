/*
 * Answers the app's questions about brands: the list by category, the categories, a member's
 * bookmarks and the details of one brand. The replies start from listBrands, which derives the
 * brands from the stores of participating malls, so a brand without such a store is not found by
 * its id either. Shop lists come from storesOfBrand, which looks through all malls and leaves out
 * stores that have closed. The lists are worked out anew for every call.
 */
import dayjs from 'dayjs'
import { textOf } from '../../core/bodies'
import type { Context } from '../../core/context'
import type { Call } from '../../core/languageRoutes'
import { refusals } from '../../core/replies'
import { malls } from '../../world/malls'
import { memberEvents } from '../../world/memberEvents'
import { rewards } from '../../world/rewards'
import { brands, categories, findCategory, type Brand } from '../../world/shops'
import { storesOf } from '../../world/stores'
import { numberedTexts, pickText } from '../../world/texts'
import { brandIdOf, isOnOffer, toEventRecord } from './rewardRecords'
import { idsOf, sortByAudience } from './rewards'
import type { MemberRoutes } from './routes'

/** The brands whose shops and restaurants take part in the programme. */
export function addBrands(routes: MemberRoutes, context: Context): void {
  // Needs the call because the address of the picture starts with the origin of the request.
  const logoOf = ({ key }: Brand, { request }: Call) =>
    `${context.origin(request)}/pictures/shops/${key}-logo.png?w=200`

  routes.open('/brand/list', call => {
    const present = listBrands()
    // Groups are made from the categories in use, so none of them is empty.
    const groups = listCategories().map(category => ({
      brandCategory: {
        brandCategoryId: category.id,
        brandCategoryName: pickText(category.name, call.language),
      },
      containBrandList: present
        .filter(brand => brand.category === category.id)
        .map(brand => ({
          brandId: brandIdOf(brand),
          ...numberedTexts('brandName', brand.name),
          thumbnailUrl: logoOf(brand, call),
          brandShopIdList: mallsOf(brand),
        })),
    }))
    return { brandList: groups }
  })

  routes.open('/brandcategory/list', ({ language }) => ({
    brandCategoryList: listCategories().map(({ id, name }) => ({
      brandCategoryId: id,
      brandCategoryName: pickText(name, language),
    })),
  }))

  routes.open('/brand/bookmarklist', call => {
    // Unknown ids are dropped without a refusal, and the reply follows the order of the brand
    // list, not the order of the ids sent.
    const ids = idsOf(call.fields.brandIdList)
    const brandList = listBrands()
      .filter(brand => ids.includes(brandIdOf(brand)))
      .map(brand => ({
        brandId: brandIdOf(brand),
        brandName: pickText(brand.name, call.language),
        brandCategoryName: pickText(findCategory(brand).name, call.language),
        thumbnailUrl: logoOf(brand, call),
        shopIdList: mallsOf(brand),
      }))
    return { brandList }
  })

  routes.open('/brand/detail', call => {
    const id = textOf(call.fields, 'brandId')
    const brand = listBrands().find(candidate => brandIdOf(candidate) === id)
    // Stops here before findCategory and the reward lists, which need an existing brand.
    if (!brand) return refusals.notFound
    const category = findCategory(brand)
    const own = rewards.filter(reward => reward.brand === brand.key)
    // Events are added to the general rewards further down; the remaining groups are passed on
    // under the names that sortByAudience gives them.
    const { general, ...others } = sortByAudience(own, call, context)
    const events = memberEvents
      .filter(event => event.brand === brand.key && isOnOffer(event))
      .map(event => toEventRecord(event, call, context))
    return {
      brandId: id,
      brandName: pickText(brand.name, call.language),
      brandCategoryId: category.id,
      brandCategoryName: pickText(category.name, call.language),
      imageUrl: brand.placePicture
        ? `${context.origin(call.request)}/pictures/${brand.placePicture}.jpg?w=780`
        : logoOf(brand, call),
      containShopList: storesOfBrand(brand).map(store => ({
        shopId: store.id,
        mallId: store.mallId,
        shopNo: store.unit,
      })),
      brandRewardList: [...general, ...events],
      ...others,
    }
  })
}

/**
 * A store without a closing date stays, since the optional call then gives undefined. One with a
 * date stays until that moment has passed.
 */
const storesOfBrand = ({ key }: Brand) =>
  malls
    .flatMap(mall => storesOf(mall.id))
    .filter(store => store.brand.key === key && !store.closes?.isBefore(dayjs()))

/** Here the ids of malls are texts. */
const mallsOf = (brand: Brand) =>
  storesOfBrand(brand).map(({ mallId }) => ({ mall_id: String(mallId) }))

function listCategories() {
  const present = new Set(listBrands().map(({ category }) => category))
  // Filtering the full list keeps its order, whatever order the brands come in.
  return categories.filter(({ id }) => present.has(id))
}

function listBrands(): readonly Brand[] {
  // The set compares objects and not keys, so a store must refer to the very object in the brand
  // list. A brand with several stores still appears once.
  const present = new Set(
    malls
      .filter(mall => mall.participates)
      .flatMap(({ id }) => storesOf(id).map(({ brand }) => brand)),
  )
  return brands.filter(brand => present.has(brand))
}
