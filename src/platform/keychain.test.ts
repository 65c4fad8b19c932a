import type * as reactNative from 'react-native'
import type * as credentialsModule from './credentials'
import type * as keyValueStorageModule from './keyValueStorage'
import type * as secureStorageModule from './secureStorage'

const mockStored = new Map<string, string>()
const mockEntries = new Map<string, string>()
/** The calls that fail, by name. */
const mockFaults = new Set<string>()

const mockCall = <Result>(name: string, result: () => Result) =>
  mockFaults.has(name) ? Promise.reject(new Error(name)) : Promise.resolve(result())

jest.mock('@react-native-async-storage/async-storage', () => ({
  getAllKeys: () => mockCall('list', () => [...mockStored.keys()]),
  getItem: (key: string) => mockCall('read', () => mockStored.get(key) ?? null),
  setItem: (key: string, text: string) => mockCall('store', () => void mockStored.set(key, text)),
}))
jest.mock('expo-secure-store', () => ({
  getItemAsync: (name: string) => Promise.resolve(mockEntries.get(name) ?? null),
  setItemAsync: (name: string, text: string) => Promise.resolve(void mockEntries.set(name, text)),
  deleteItemAsync: (name: string) =>
    mockCall(`delete ${name}`, () => void mockEntries.delete(name)),
}))

/** Loads the modules again, like a start of the app. */
function start(system: 'android' | 'ios' = 'ios') {
  jest.resetModules()
  const { Platform } = jest.requireActual<typeof reactNative>('react-native')
  jest.replaceProperty(Platform, 'OS', system)
  return {
    ...jest.requireActual<typeof credentialsModule>('./credentials'),
    ...jest.requireActual<typeof keyValueStorageModule>('./keyValueStorage'),
    ...jest.requireActual<typeof secureStorageModule>('./secureStorage'),
  }
}

async function useAppWithLogin() {
  const { keyValueStorage, secureStorage, credentials } = start()
  await keyValueStorage.setItem('mall', '3')
  await secureStorage.setItem('X_API_TOKEN', 'token')
  await Promise.all(['a', 'b', 'c'].map(name => secureStorage.setItem(name, 'note')))
  await secureStorage.removeItem('b')
  await credentials.save('852-60000001', 'password')
}

async function readAll(system?: 'android') {
  const { secureStorage, credentials } = start(system)
  const texts = ['X_API_TOKEN', 'a', 'b', 'c'].map(name => secureStorage.getItem(name))
  return [...(await Promise.all(texts)), (await credentials.read())?.password ?? null]
}

const all = ['token', 'note', null, 'note', 'password']
const nothing = [null, null, null, null, null]

beforeEach(() => [mockStored, mockEntries, mockFaults].forEach(each => each.clear()))

test('a new installation keeps nothing of a former one, whose keychain has stayed', async () => {
  await useAppWithLogin()
  expect(await readAll()).toEqual(all)
  mockStored.clear()
  expect(await readAll()).toEqual(nothing)
  expect([...mockEntries]).toEqual([])
})

test('an Android whose key-value store was lost has its login all the same', async () => {
  await useAppWithLogin()
  mockStored.clear()
  expect(await readAll('android')).toEqual(all)
})

test('a first start that is cut off leaves the rest to the next one', async () => {
  await useAppWithLogin()
  mockStored.clear()
  mockFaults.add('delete c')
  const { keyValueStorage, secureStorage } = start()
  await expect(secureStorage.getItem('c')).rejects.toThrow()
  await keyValueStorage.setItem('mall', '4')
  expect(await keyValueStorage.getItem('mall')).toBe('4')
  mockFaults.clear()
  expect(await readAll()).toEqual(nothing)
})

test('an update finds the login of a release that kept no list of its entries', async () => {
  mockStored.set('mall', '3')
  mockEntries.set('X_API_TOKEN', 'token')
  expect((await readAll())[0]).toBe('token')
})

test('a store that cannot be read does not count as empty', async () => {
  await useAppWithLogin()
  mockFaults.add('list')
  const { secureStorage } = start()
  await expect(secureStorage.getItem('X_API_TOKEN')).rejects.toThrow()
  mockFaults.clear()
  expect(await secureStorage.getItem('X_API_TOKEN')).toBe('token')
})

test('a phone that is full from the first start on has the login in memory, until there is room', async () => {
  mockFaults.add('store')
  const { secureStorage } = start()
  await secureStorage.setItem('X_API_TOKEN', 'token')
  expect(await secureStorage.getItem('X_API_TOKEN')).toBe('token')
  expect(await readAll()).toEqual(nothing)

  mockFaults.clear()
  await secureStorage.setItem('X_API_TOKEN', 'token')
  expect((await readAll())[0]).toBe('token')
})
