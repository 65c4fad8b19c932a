import { toggleAll, toggleCategory } from './categoryTicks'
import { updateFilterGroups, type FilterGroup } from './filterGroups'
import {
  createFilterForm,
  createResult,
  removeTag,
  resetFilterForm,
  tickGroup,
} from './sortFilterForm'

const ticks = (marks: string) => [...marks].map(mark => ({ selected: mark === 'x' }))
const marks = (categories: { selected: boolean }[]) =>
  categories.map(category => (category.selected ? 'x' : '-')).join('')

test.each([
  { tap: 'All', from: 'xxx', isAll: true, canSelectNone: false, to: 'x--', toAll: false },
  { tap: 'All', from: 'xxx', isAll: true, canSelectNone: true, to: '---', toAll: false },
  { tap: 'All', from: '-x-', isAll: false, canSelectNone: false, to: 'xxx', toAll: true },
  { tap: 1, from: 'xxx', isAll: true, canSelectNone: false, to: 'x-x', toAll: false },
  { tap: 1, from: 'x-x', isAll: false, canSelectNone: false, to: 'xxx', toAll: true },
  { tap: 2, from: '--x', isAll: false, canSelectNone: false, to: 'x--', toAll: false },
  { tap: 2, from: '--x', isAll: false, canSelectNone: true, to: '---', toAll: false },
  { tap: 0, from: 'x', isAll: true, canSelectNone: false, to: 'x', toAll: false },
])(
  'a tap on $tap turns $from into $to (may be emptied: $canSelectNone)',
  ({ tap, from, isAll, canSelectNone, to, toAll }) => {
    const before = { isAllSelected: isAll, categories: ticks(from) }
    const after =
      tap === 'All'
        ? toggleAll(before, canSelectNone)
        : toggleCategory(before, Number(tap), canSelectNone)
    expect([marks(after.categories), after.isAllSelected]).toEqual([to, toAll])
  },
)

const name = (text: string) => ({ en: text, tc: `${text} tc`, sc: `${text} sc` })

const stored: FilterGroup[] = [
  {
    groupId: 0,
    isAllSelected: true,
    categories: [
      { id: 1, name: name('A'), selected: true },
      { id: 2, name: name('B'), selected: true },
    ],
  },
  { groupId: 5, isAllSelected: true, categories: [] },
]

test('a confirmed choice changes ticks and nothing else of the stored groups', () => {
  const merged = updateFilterGroups(stored, [
    {
      groupId: 0,
      isAllSelected: false,
      categories: [
        { id: 1, name: 'A', selected: true },
        { id: 2, name: 'B', selected: false },
        { id: 3, name: 'C', selected: true },
      ],
    },
    { groupId: 1, isAllSelected: false, categories: [] },
  ])
  expect(merged).toEqual([
    {
      groupId: 0,
      isAllSelected: false,
      categories: [
        { id: 1, name: name('A'), selected: true },
        { id: 2, name: name('B'), selected: false },
      ],
    },
    stored[1],
  ])
  expect(updateFilterGroups(stored, undefined)).toEqual(stored)
})

const twoGroups: FilterGroup[] = [
  {
    groupId: 0,
    isAllSelected: true,
    initCollapseCheck: true,
    categories: [
      { id: 1, name: name('A'), selected: true },
      { id: 2, name: name('B'), selected: false },
    ],
  },
  {
    groupId: 1,
    isAllSelected: true,
    categories: [
      { id: 1, name: name('A'), selected: true },
      { id: 3, name: name('C'), selected: true },
    ],
  },
]

test('tags follow the ticks of all groups, and removing one unticks it everywhere', () => {
  const form = createFilterForm(twoGroups)
  // The stored flag said "all" while one category was unticked.
  expect(form.groups.map(group => group.isAllSelected)).toEqual([false, true])
  expect(form.tags.map(tag => tag.name)).toEqual(['A', 'C'])

  const [first, second] = form.groups
  const withB = tickGroup(form, 0, toggleCategory(first!, 1, false))
  expect(withB.tags.map(tag => tag.name)).toEqual(['A', 'C', 'B'])

  const withoutA = removeTag(form, 1)
  expect(withoutA.groups.map(group => marks(group.categories))).toEqual(['--', '-x'])
  expect(withoutA.groups.map(group => group.isAllSelected)).toEqual([false, false])
  expect(withoutA.groups.map(group => group.isCollapsed)).toEqual([true, false])
  expect(withoutA.tags.map(tag => tag.name)).toEqual(['C'])
  expect(second?.categories[0]?.selected).toBe(true)
})

test('Reset unticks everything and leaves no tag of what is no longer ticked', () => {
  const form = resetFilterForm(createFilterForm(twoGroups))
  expect(form.groups.map(group => marks(group.categories))).toEqual(['--', '--'])
  expect(form.tags).toEqual([])
})

test.each([
  {
    shown: 'sorting alone',
    choices: { sortIndex: 3, form: createFilterForm([]) },
    keys: ['sortIndex'],
  },
  { shown: 'groups alone', choices: { form: createFilterForm(twoGroups) }, keys: ['filterGroups'] },
  {
    shown: 'a range alone',
    choices: { form: createFilterForm([]), range: { start: 100, end: 900, max: 900 } },
    keys: ['filterGroups', 'start', 'end'],
  },
])('with $shown the result holds $keys', ({ choices, keys }) => {
  expect(Object.keys(createResult(choices))).toEqual(keys)
})
