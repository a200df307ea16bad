import { type ComponentRef, useImperativeHandle, useRef } from 'react'
import {
  findNodeHandle,
  type HostComponent,
  NativeModules,
  requireNativeComponent,
} from 'react-native'
import { warn } from '../../log'
import type { CanvasProps } from './types'

type Inputs = Omit<CanvasProps, 'ref'>

let Native: HostComponent<Inputs> | undefined

export function SystemCanvas({ ref, ...inputs }: CanvasProps) {
  Native ??= requireNativeComponent<Inputs>('VisualView')
  const view = useRef<ComponentRef<HostComponent<Inputs>>>(null)
  useImperativeHandle(ref, () => ({
    run(command, record) {
      const handle = findNodeHandle(view.current)
      if (handle === null) warn('Trying to run command on an unmounted component')
      else NativeModules.VisualViewManager[command](handle, record)
    },
  }))
  return <Native ref={view} {...inputs} />
}
