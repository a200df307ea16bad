import { type RefObject, useEffect, useRef, useState } from 'react'
import { Platform } from 'react-native'
import { EventBus } from '../../basics/eventBus'
import { keyboard } from '../../platform/keyboard'
import { changeSoon } from '../base/changeSoon'

interface Owner {
  onSave: (html: string) => void
  onEditModeStateChanged: (editing: boolean) => void
}

/** So long keyboards take to go; a sheet that closes meanwhile would jump. */
const KEYBOARD_TIME = Platform.OS === 'android' ? 500 : 100

/** Tells whether the notes are being edited, and begins and ends that. */
export function useEditingRun(owner: Owner) {
  const [editing, setEditing] = useState(false)
  const latest = useRef(owner)
  latest.current = owner
  const [run] = useState(() => createRun(latest, setEditing))
  useEffect(() => {
    // Afterwards nothing more can be written for this user.
    EventBus.on('loggingOut', run.finish)
    return () => {
      EventBus.off('loggingOut', run.finish)
      run.finish()
    }
  }, [run])
  return { editing, start: run.start, end: run.end }
}

/**
 * Whoever begins takes the notes, and gives them back exactly once, however it ends. Notes that are
 * saved are written after that.
 */
function createRun(owner: RefObject<Owner>, setEditing: (editing: boolean) => void) {
  let state: 'viewing' | 'editing' | 'closing' = 'viewing'
  let saved: string | null = null
  let stopWaiting: (() => void) | undefined

  const finish = () => {
    if (state === 'viewing') return
    state = 'viewing'
    stopWaiting?.()
    setEditing(false)
    owner.current.onEditModeStateChanged(false)
    if (saved !== null) owner.current.onSave(saved)
    saved = null
  }
  return {
    finish,
    start() {
      if (state !== 'viewing') return
      state = 'editing'
      setEditing(true)
      owner.current.onEditModeStateChanged(true)
    },
    /** Null leaves the notes as they are. */
    end(html: string | null) {
      if (state !== 'editing') return
      state = 'closing'
      saved = html
      keyboard.dismiss()
      stopWaiting = changeSoon(finish, KEYBOARD_TIME)
    },
  }
}
