import { createStandstill } from './standstill'

beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.useRealTimers())

function watchVideo() {
  const onTooLong = jest.fn()
  const standstill = createStandstill()
  standstill.watch(onTooLong)
  let position = 0
  return {
    onTooLong,
    standstill,
    stand: (milliseconds: number) => jest.advanceTimersByTime(milliseconds),
    play(milliseconds: number) {
      for (let played = 0; played < milliseconds; played += 250) {
        jest.advanceTimersByTime(250)
        position += 0.25
        standstill.reach(position)
      }
    },
  }
}

test('the stops of a video add up to five seconds', () => {
  const { onTooLong, play, stand } = watchVideo()
  stand(2000)
  play(4000)
  stand(2000)
  play(4000)
  stand(900)
  expect(onTooLong).not.toHaveBeenCalled()
  stand(200)
  expect(onTooLong).toHaveBeenCalledTimes(1)
})

test('time in the background does not count', () => {
  const { onTooLong, standstill, stand } = watchVideo()
  stand(3000)
  standstill.rest()
  stand(60_000)
  standstill.watch(onTooLong)
  stand(1900)
  expect(onTooLong).not.toHaveBeenCalled()
  stand(200)
  expect(onTooLong).toHaveBeenCalledTimes(1)
})
