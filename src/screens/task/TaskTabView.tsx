import { type ReactNode, useEffect, useRef, useState } from 'react'
import { StyleSheet, useWindowDimensions, View } from 'react-native'
import { nextTurn } from '../../platform/turn'
import { Inert } from '../../ui/kit/Inert'
import { Page } from '../../ui/pager/Page'
import { Pager, type PagerHandle } from '../../ui/pager/Pager'
import type { TaskTab, TaskTabKey } from './taskTabs'

interface TaskTabViewProps {
  tabs: readonly TaskTab[]
  active: TaskTabKey
  onChange: (key: TaskTabKey) => void
  renderTab: (key: TaskTabKey) => ReactNode
}

/**
 * The contents of the tabs beside each other, to be swiped. Each is made when it is first shown, its
 * neighbours soon after it.
 */
export function TaskTabView({ tabs, active, onChange, renderTab }: TaskTabViewProps) {
  const window = useWindowDimensions()
  const [width, setWidth] = useState(window.width)
  const pager = useRef<PagerHandle>(null)
  const made = useMadeTabs(tabs, active)
  useEffect(() => pager.current?.setPage(active), [active])
  return (
    <View style={styles.tabs} onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}>
      <Pager
        ref={pager}
        width={width}
        pageWidth={width}
        initialPage={active}
        keyboardShouldPersistTaps="handled"
        onPageSelected={({ pageKey }) => onChange(pageKey as TaskTabKey)}
      >
        {tabs.map(({ key }) => (
          <Page key={key}>
            <Inert isInert={key !== active} style={styles.tabs}>
              {made.has(key) && renderTab(key)}
            </Inert>
          </Page>
        ))}
      </Pager>
    </View>
  )
}

function useMadeTabs(tabs: readonly TaskTab[], active: TaskTabKey): ReadonlySet<TaskTabKey> {
  const [made, setMade] = useState<ReadonlySet<TaskTabKey>>(() => new Set([active]))
  const place = tabs.findIndex(({ key }) => key === active)
  const near = tabs.slice(Math.max(0, place - 1), place + 2).map(({ key }) => key)
  useEffect(() => {
    if (near.every((key) => made.has(key))) return
    let isOpen = true
    nextTurn(() => isOpen && setMade(new Set([...made, ...near])))
    return () => {
      isOpen = false
    }
  })
  return made.has(active) ? made : new Set([...made, active])
}

const styles = StyleSheet.create({ tabs: { flex: 1 } })
