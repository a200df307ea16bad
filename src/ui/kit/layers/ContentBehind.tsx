import { type ReactNode, useEffect, useState, useSyncExternalStore } from 'react'
import { StyleSheet, View } from 'react-native'
import { createSharedState, useSharedState } from '../sharedState'

/** What covers the app, the lowest first. */
const openLayers = createSharedState<readonly object[]>([])

/** For something modal: hides what lies under it, and tells whether another layer covers it in turn. */
export function useCover(isOpen: boolean): boolean {
  const [layer] = useState(() => ({}))
  useEffect(() => {
    if (!isOpen) return
    openLayers.set([...openLayers.get(), layer])
    return () => openLayers.set(openLayers.get().filter((each) => each !== layer))
  }, [isOpen, layer])
  return useSyncExternalStore(openLayers.subscribe, () => {
    const layers = openLayers.get()
    return layers.includes(layer) && layers.at(-1) !== layer
  })
}

/** The app under its dialogs. Screen readers would go on reading it: phones know no `aria-modal`. */
export function ContentBehind({ children }: { children: ReactNode }) {
  const isCovered = useSharedState(openLayers).length > 0
  return (
    <View aria-hidden={isCovered} style={styles.content}>
      {children}
    </View>
  )
}

const styles = StyleSheet.create({ content: { flex: 1 } })
