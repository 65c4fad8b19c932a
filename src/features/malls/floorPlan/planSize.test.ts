import { toPlanSize } from './planSize'

test.each([
  { width: 1024, height: 768, drawn: [1495.04, 1121.28] },
  { width: 3000, height: 2000, drawn: [1500, 1000] },
  { width: 1200, height: 1500, drawn: [1500, 1875] },
])('a picture of $width by $height is drawn $drawn', ({ width, height, drawn }) => {
  const size = toPlanSize(width, height)
  expect(size.width).toBeCloseTo(drawn[0]!)
  expect(size.height).toBeCloseTo(drawn[1]!)
})
