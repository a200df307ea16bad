import { useImperativeHandle } from 'react'
import type { CanvasCommand, CanvasProps, Canvas as SystemView } from './types'

/** For tests: what the system's view would be told, and what it was drawn with last. */
export const canvas = {
  commands: [] as [CanvasCommand, object][],
  props: null as CanvasProps | null,
}

export const Canvas: SystemView = (props) => {
  canvas.props = props
  useImperativeHandle(props.ref, () => ({
    run: (command, record) => void canvas.commands.push([command, record]),
  }))
  return null
}
