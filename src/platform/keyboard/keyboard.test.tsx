import { DeviceEventEmitter } from 'react-native'
import { keyboard } from '.'

const size = { scale: 1, fontScale: 1 }
const lying = { width: 1280, height: 800, ...size }
const upright = { width: 800, height: 1280, ...size }
const turn = (to: typeof lying) =>
  DeviceEventEmitter.emit('didUpdateDimensions', { window: to, screen: to })

test('a device that is turned while somebody types keeps what is typed above the keyboard', () => {
  turn(lying)
  const show = (height: number, screenY: number) =>
    DeviceEventEmitter.emit('keyboardDidShow', { endCoordinates: { height, screenY } })
  show(350, 402)
  expect(keyboard.getState()).toMatchObject({ isOpen: true, height: 398 })
  show(300, 932)
  expect(keyboard.getState().height).toBe(300)
  turn(upright)
  expect(keyboard.getState().height).toBe(348)
  DeviceEventEmitter.emit('keyboardDidHide')
  turn(lying)
  expect(keyboard.getState()).toMatchObject({ isOpen: false, height: 0 })
})
