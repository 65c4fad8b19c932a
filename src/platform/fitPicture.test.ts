import { fitPicture } from './fitPicture'

const mockManipulate = jest.fn()
jest.mock('expo-image-manipulator', () => ({
  ImageManipulator: { manipulate: mockManipulate },
  SaveFormat: { JPEG: 'jpeg' },
}))

test('a picture is loaded in its new size, as a large photo would fill the memory', async () => {
  const picture = {
    renderAsync: () => Promise.resolve(picture),
    saveAsync: (options: object) => Promise.resolve({ uri: 'copy', ...options }),
    release: jest.fn(),
  }
  mockManipulate.mockReturnValue(picture)
  expect(await fitPicture('photo', 2000)).toMatchObject({ uri: 'copy', format: 'jpeg' })
  expect(mockManipulate).toHaveBeenCalledWith('photo', { maxWidth: 2000, maxHeight: 2000 })
  expect(picture.release).toHaveBeenCalledTimes(2)
})
