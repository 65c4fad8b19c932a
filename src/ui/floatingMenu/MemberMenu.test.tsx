import { fireEvent, render, screen } from '@testing-library/react-native'
import { NavigationService } from '@/core/navigation'
import { AdobeService } from '@/core/reports/analytics'
import { getMemberId } from '@/core/session/session'
import { MemberMenu } from './MemberMenu'

jest.mock('@/core/session/session', () => ({ getMemberId: jest.fn() }))

const options = ['Point Dollar', 'Upload Receipt', 'Member ID']
const offered = () => options.filter(name => screen.queryByRole('button', { name }))
const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }))

const navigate = jest.spyOn(NavigationService, 'navigate').mockImplementation()
const track = jest.spyOn(AdobeService, 'trackAction').mockImplementation()

beforeEach(() => {
  jest.clearAllMocks()
  jest.useFakeTimers()
})

test.each([
  { option: 'Point Dollar', route: 'CashDollar', event: 'point_dollar_click', memberId: undefined },
  { option: 'Upload Receipt', route: 'Receipt', event: 'upload_receipt_click', memberId: 123 },
  { option: 'Member ID', route: 'MyQRCodeScreen', event: 'member_qr_click', memberId: undefined },
])(
  '"$option" opens $route, tells marketing and closes the menu',
  ({ option, route, event, memberId }) => {
    jest.mocked(getMemberId).mockReturnValue(memberId)
    render(<MemberMenu />)
    expect(offered()).toEqual([])
    press('The Vantor menu')
    expect(offered()).toEqual(options)

    press(option)
    expect(navigate.mock.calls).toEqual([[route]])
    expect(track.mock.calls).toEqual([
      [
        event,
        {
          'qeloMall.theVantor.action.event': event,
          'qeloMall.theVantor.user.memberID': memberId ? '123' : 'undefined',
        },
      ],
    ])
    expect(offered()).toEqual([])
  },
)

test('a second tap on the disc closes the menu and opens nothing', () => {
  render(<MemberMenu />)
  press('The Vantor menu')
  press('The Vantor menu')
  expect(offered()).toEqual([])
  expect(navigate).not.toHaveBeenCalled()
})
