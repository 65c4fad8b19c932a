import { fireEvent, render, screen } from '@testing-library/react-native'
import { useState } from 'react'
import { Text } from 'react-native'
import { startTestStore } from '@/core/testStore'
import { joinPreferences, joinPurposes, type OptionId } from './chosenOptions'
import { DiningPurposeList } from './DiningPurposeList'
import { TablePreferenceList } from './TablePreferenceList'

const names = ['Sofa', 'Any', 'Window']
const wishes = names.map((titleEn, place) => ({ pId: place + 5, titleEn }))
const purposes = names.map((purposeEn, place) => ({ ppId: String(place + 5), purposeEn }))

type Choice = [isAny: boolean, ids: readonly OptionId[]]

function Wishes() {
  const [[isAny, ids], setChoice] = useState<Choice>([true, []])
  return (
    <>
      <TablePreferenceList
        data={wishes}
        selectedPrefAny={isAny}
        selectedPrefList={ids}
        onPressedTablePref={(...choice) => setChoice(choice)}
      />
      <Text>{`Sent: [${joinPreferences(wishes, isAny, ids)}]`}</Text>
    </>
  )
}

function Purposes() {
  const [[isAny, ids], setChoice] = useState<Choice>([true, []])
  return (
    <>
      <DiningPurposeList
        data={purposes}
        selectedPurposeAny={isAny}
        selectedPurposeList={ids}
        onPressedPurposePref={(...choice) => setChoice(choice)}
      />
      <Text>{`Sent: [${joinPurposes(purposes, isAny, ids)}]`}</Text>
    </>
  )
}

beforeEach(() => startTestStore({}, { settings: { vipLanguage: 'eng' } }))

describe.each([
  ['wishes for a table', Wishes],
  ['purposes of a booking', Purposes],
])('%s', (_name, List) => {
  test.each([
    { presses: [], lit: ['Any'], ids: '6' },
    { presses: ['Window', 'Sofa'], lit: ['Sofa', 'Window'], ids: '7,5' },
    { presses: ['Sofa', 'Window', 'Sofa'], lit: ['Window'], ids: '7' },
    { presses: ['Sofa', 'Sofa'], lit: [], ids: '' },
    { presses: ['Sofa', 'Any', 'Any'], lit: ['Any'], ids: '6' },
  ])('$presses choose $lit', ({ presses, lit, ids }) => {
    render(<List />)
    for (const name of presses) fireEvent.press(screen.getByRole('checkbox', { name }))
    const isLit = (name: string) => screen.queryByRole('checkbox', { name, checked: true })
    expect(names.filter(isLit)).toEqual(lit)
    expect(screen.getByText(`Sent: [${ids}]`)).toBeOnTheScreen()
  })
})

test.each([[undefined], [[]], [[{ pId: 1, titleEn: 'Any' }]]])(
  'with %j there is nothing to choose',
  data => {
    const choice = { selectedPrefAny: true, selectedPrefList: [], onPressedTablePref: jest.fn() }
    render(<TablePreferenceList data={data} {...choice} />)
    expect(screen.toJSON()).toBeNull()
  },
)
