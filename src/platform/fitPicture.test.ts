import { fitPicture } from './fitPicture'

const mockSize = { width: 0, height: 0 }
const mockResize = jest.fn<void, [size: object]>()
jest.mock('expo-image-manipulator', () => {
  const context = {
    renderAsync: () =>
      Promise.resolve({
        ...mockSize,
        saveAsync: (options: object) => Promise.resolve({ uri: 'copy', ...options }),
        release: () => {},
      }),
    resize(size: object) {
      mockResize(size)
      return context
    },
    release: () => {},
  }
  return { ImageManipulator: { manipulate: () => context }, SaveFormat: { JPEG: 'jpeg' } }
})

test.each([
  { width: 1500, height: 900, fitted: undefined },
  { width: 2000, height: 2000, fitted: undefined },
  { width: 4000, height: 3000, fitted: { width: 2000, height: 1500 } },
  { width: 900, height: 4000, fitted: { width: 450, height: 2000 } },
])('a picture of $width by $height is fitted to $fitted', async ({ fitted, ...size }) => {
  mockResize.mockClear()
  Object.assign(mockSize, size)
  expect(await fitPicture('photo', 2000)).toMatchObject({ uri: 'copy', format: 'jpeg' })
  expect(mockResize.mock.lastCall?.[0]).toEqual(fitted)
})
