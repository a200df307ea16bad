import { requireOptionalNativeModule } from 'expo'
import type { Component, ComponentClass } from 'react'
import { findNodeHandle, Platform } from 'react-native'
import type { FollowInsertedFiles, InsertedFile } from './types'

export type * from './types'

/** The module in `modules/keyboard-files`. */
interface KeyboardFiles {
  /** From now on the keyboard offers files to the field. */
  accept(fieldTag: number): Promise<void>
  addListener(
    event: 'insert',
    listener: (inserted: { fieldTag: number; file: InsertedFile }) => void,
  ): { remove(): void }
}

const service =
  Platform.OS === 'android' ? requireOptionalNativeModule<KeyboardFiles>('KeyboardFiles') : null

export const followInsertedFiles: FollowInsertedFiles = (field, onInsert) => {
  const tag = findNodeHandle(field as Component<unknown, unknown, ComponentClass>)
  if (!service || tag === null) return () => {}
  const subscription = service.addListener('insert', ({ fieldTag, file }) => {
    if (fieldTag === tag) onInsert(file)
  })
  void service.accept(tag)
  return () => subscription.remove()
}
