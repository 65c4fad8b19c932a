import { act, render } from '@testing-library/react-native'
import type * as React from 'react'
import { createRef } from 'react'
import { PhotoCamera, type PhotoCameraHandle } from './PhotoCamera'

type CameraProps = {
  ref: React.Ref<object>
  onCameraReady: () => void
  onMountError: () => void
}
const mockTake = jest.fn<Promise<{ uri: string }>, []>()
let mockReady = () => {}
let mockRefuse = () => {}
jest.mock('expo-camera', () => ({
  Camera: { requestCameraPermissionsAsync: () => Promise.resolve({ granted: true }) },
  CameraView({ ref, onCameraReady, onMountError }: CameraProps) {
    const { useImperativeHandle } = jest.requireActual<typeof React>('react')
    useImperativeHandle(ref, () => ({ takePictureAsync: mockTake }))
    mockReady = onCameraReady
    mockRefuse = onMountError
    return null
  },
}))

const pass = (time: number) => act(() => jest.advanceTimersByTimeAsync(time))
const notReady = Object.assign(new Error(), { code: 'ERR_CAMERA_NOT_READY' })

beforeEach(() => {
  jest.useFakeTimers()
  mockTake.mockReset().mockResolvedValue({ uri: 'file://photo' })
})
afterEach(() => jest.useRealTimers())

function open() {
  const camera = createRef<PhotoCameraHandle>()
  const { unmount } = render(<PhotoCamera ref={camera} onRefused={() => {}} />)
  const onPhoto = jest.fn()
  void camera.current!.takePhoto().then(onPhoto)
  return { onPhoto, unmount }
}

test('a photo that is asked for early is taken once the camera is ready', async () => {
  const { onPhoto } = open()
  await pass(1000)
  expect(mockTake).not.toHaveBeenCalled()
  mockTake.mockRejectedValueOnce(notReady)
  mockReady()
  await pass(1000)
  expect(onPhoto.mock.calls).toEqual([['file://photo']])
  expect(mockTake).toHaveBeenCalledTimes(2)
})

test.each([
  { what: 'fails', end: () => (mockTake.mockRejectedValue(new Error('broken')), mockReady()) },
  { what: 'is refused', end: () => (mockRefuse(), mockReady()) },
  { what: 'closes', end: (unmount: () => void) => unmount() },
])('no photo is waited for from a camera that $what', async ({ end }) => {
  const { onPhoto, unmount } = open()
  await pass(1000)
  mockTake.mockRejectedValue(notReady)
  end(unmount)
  await pass(1000)
  expect(onPhoto.mock.calls).toEqual([[undefined]])
})
