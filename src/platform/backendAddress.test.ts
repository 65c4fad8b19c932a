import { TurboModuleRegistry } from 'react-native'
import { findBackend } from './backendAddress'

test.each([
  { scriptURL: 'http://10.0.2.2:8081/index.bundle?platform=android', host: '10.0.2.2' },
  { scriptURL: 'http://localhost:8081/index.bundle', host: 'localhost' },
  { scriptURL: 'http://[fe80::1]:8081/index.bundle', host: '[fe80::1]' },
  { scriptURL: 'https://tunnel.example/index.bundle', host: 'tunnel.example' },
  { scriptURL: 'file:///app/main.jsbundle', host: 'localhost' },
  { scriptURL: null, host: 'localhost' },
])('the back ends run on $host where the code is $scriptURL', ({ scriptURL, host }) => {
  jest.spyOn(TurboModuleRegistry, 'get').mockReturnValue({ getConstants: () => ({ scriptURL }) })
  expect(findBackend('8090')).toBe(`http://${host}:8090`)
})
