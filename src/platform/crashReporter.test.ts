import { crashReporter } from './crashReporter'
import { reportToStandIn } from './standIn'

jest.mock('./standIn', () => ({ reportToStandIn: jest.fn() }))

test('an error takes along the newest notes that led to it', () => {
  for (let number = 1; number <= 150; number++) crashReporter.log(`line ${number}`)
  crashReporter.recordError(2, 'first')
  crashReporter.recordError(3, 'second')
  const [first, second] = jest.mocked(reportToStandIn).mock.calls.map(([, report]) => report)
  const newest = Array.from({ length: 100 }, (_, index) => `line ${index + 51}`)
  expect(first).toEqual({ id: 2, text: 'first', lines: newest })
  expect(second).toEqual({ id: 3, text: 'second', lines: [] })
})
