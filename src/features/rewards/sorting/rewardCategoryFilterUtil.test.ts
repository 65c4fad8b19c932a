import type { RewardType } from '../pointCashRewardUtil/rewardTypes'
import { formatRewardCategoryList, retrieveSortingRequestField } from './rewardCategoryFilterUtil'

type Item = [rewardType: RewardType, mallId: number, categoryId: number]

const parent = (rewardCategoryName: string, ...items: Item[]) => ({
  rewardCategoryName,
  parentCategory: true,
  rewardCategoryItem: items.map(([rewardType, mallId, rewardCategoryId]) => ({
    rewardType,
    mallId,
    rewardCategoryId,
  })),
})
const child = (rewardCategoryName: string, [rewardType, mallId, parentId]: Item) => ({
  rewardCategoryName,
  rewardCategoryItem: [
    { rewardType, mallId, rewardCategoryId: 7, parentRewardCategoryId: parentId },
  ],
})

test('categories stand under the parents of their kind and mall', () => {
  const tree = formatRewardCategoryList([
    child('Tea', ['C', 12, 200]),
    parent('Food', ['G', 12, 100], ['C', 12, 200]),
    child('Cups', ['G', 12, 100]),
    child('Shoes', ['G', 1, 23]),
    parent('Toys', ['G', 12, 3]),
    parent('Drinks', ['C', 12, 200]),
    child('Vouchers', ['C', 12, 100]),
    { rewardCategoryName: 'Odds and ends' },
  ])
  const names = tree.map(({ rewardCategoryName, childCategoryList }) => [
    rewardCategoryName,
    childCategoryList.map(category => category.rewardCategoryName),
  ])
  expect(names).toEqual([
    ['Food', ['Tea', 'Cups']],
    ['Toys', []],
    ['Drinks', ['Tea']],
  ])
})

test.each([
  ['ORDER_BY_EXPIRE_DATE_DESC', 'E'],
  ['ORDER_BY_REDEMPTION_OR_PURCHASE_DATE', 'R'],
  ['', 'R'],
])('the order %j is asked for by %s', (orderBy, letter) => {
  expect(retrieveSortingRequestField(orderBy)).toBe(letter)
})
