import { removeOldPhotos } from './oldPhotos'

const mockFolders = new Set<string>()
jest.mock('expo-file-system', () => ({
  Paths: { cache: 'cache' },
  Directory: class {
    path: string
    constructor(...parts: string[]) {
      this.path = parts.join('/')
    }
    get exists() {
      return mockFolders.has(this.path)
    }
    delete() {
      if (!mockFolders.delete(this.path)) throw new Error('There is no such folder.')
    }
  },
}))

test('photos go, also if one library has left none, and the rest of the cache stays', async () => {
  for (const name of ['Camera', 'ImageManipulator', 'pictures']) mockFolders.add(`cache/${name}`)
  await removeOldPhotos()
  expect([...mockFolders]).toEqual(['cache/pictures'])
})
