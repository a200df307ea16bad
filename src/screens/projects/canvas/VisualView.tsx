import { type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react'
import { StyleSheet } from 'react-native'
import type { FilterState } from '../../../models/tasks/taskFilterState'
import { Canvas, type CanvasHandle } from '../../../platform/canvas'
import { useEntityManager } from '../../../ui/base/useEntityManager'
import { useLoadCount } from '../../../ui/base/useLoadCount'
import { addDependency, applyChanges, type CanvasRecord, deleteDependency } from './canvasChanges'
import { setupFilterState } from './canvasRecords'
import { followBoard } from './followBoard'

interface VisualViewProps {
  projectId: string
  filterState: FilterState
  /** The user has placed something new, which is made once its form is filled in. */
  onShowCreateTask: (record: CanvasRecord) => void
  onShowCreateGroup: (record: CanvasRecord) => void
  onShowEditObject: (object: EditedObject) => void
  ref?: Ref<CanvasHandle>
}

export interface EditedObject {
  entityName: string
  identifier: string
}

type Records = readonly CanvasRecord[]

type NativeEvent =
  | { event_name: 'editObject'; data: EditedObject }
  | {
      event_name: 'nativeChange'
      data: { inserted?: Records; updated?: Records; deleted?: Records }
    }

/** The system's canvas, in step with the store. */
export function VisualView({ projectId, filterState, ref, ...actions }: VisualViewProps) {
  const entityManager = useEntityManager()
  const canvas = useRef<CanvasHandle>(null)
  const [handle] = useState<CanvasHandle>(() => ({
    run: (...command) => canvas.current?.run(...command),
  }))
  useImperativeHandle(ref, () => handle, [handle])
  const loads = useLoadCount()
  // biome-ignore lint/correctness/useExhaustiveDependencies: after a load the canvas needs all anew
  useEffect(
    () => followBoard(projectId, handle, entityManager),
    [projectId, entityManager, handle, loads],
  )

  const insert = (record: CanvasRecord) => {
    if (record.entityName === 'task') actions.onShowCreateTask(record)
    else if (record.entityName === 'group') actions.onShowCreateGroup(record)
    else if (record.entityName === 'dependency') addDependency(record, entityManager)
  }
  const handleNativeEvent = ({ nativeEvent }: { nativeEvent: unknown }) => {
    const event = nativeEvent as NativeEvent
    if (event.event_name === 'editObject') actions.onShowEditObject(event.data)
    if (event.event_name !== 'nativeChange') return
    const { inserted = [], updated = [], deleted = [] } = event.data
    if (inserted[0]) insert(inserted[0])
    if (applyChanges(updated, entityManager)) {
      const board = entityManager.getCollection('PROJECT').get(projectId)
      board?.updateLocalLastUpdatedValues(entityManager)
    }
    if (deleted[0]?.entityName === 'dependency') deleteDependency(deleted[0], entityManager)
  }
  if (!Canvas) return null
  return (
    <Canvas
      ref={canvas}
      projectId={projectId}
      filterState={setupFilterState(filterState)}
      onNativeEvent={handleNativeEvent}
      style={styles.canvas}
    />
  )
}

const styles = StyleSheet.create({ canvas: { flex: 1 } })
