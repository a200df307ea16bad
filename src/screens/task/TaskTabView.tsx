import { type ReactNode, useCallback, useEffect, useRef, useState } from 'react'
import { StyleSheet, useWindowDimensions, View } from 'react-native'
import { useTranslation } from '../../i18n/useTranslation'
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
  const { t } = useTranslation()
  const window = useWindowDimensions()
  const [width, setWidth] = useState(window.width)
  const pager = useRef<PagerHandle>(null)
  const made = useMadeTabs(tabs, active)
  const { isMoving, onScroll } = useIsMoving()
  useEffect(() => pager.current?.setPage(active), [active])
  return (
    <View style={styles.tabs} onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}>
      <Pager
        ref={pager}
        width={width}
        pageWidth={width}
        initialPage={active}
        keyboardShouldPersistTaps="handled"
        onScroll={onScroll}
        onPageSelected={({ pageKey }) => onChange(pageKey as TaskTabKey)}
      >
        {tabs.map(({ key, title }) => (
          <Page key={key}>
            <Inert
              role="tabpanel"
              aria-label={t(title)}
              isInert={key !== active}
              isHidden={key !== active && !isMoving}
              style={styles.tabs}
            >
              {made.has(key) && renderTab(key)}
            </Inert>
          </Page>
        ))}
      </Pager>
    </View>
  )
}

/** Without a scroll event for so long, the tabs have come to rest. */
const REST_TIME = 150

/** Whether the tabs are on their way. Then two of them are seen. */
function useIsMoving() {
  const [isMoving, setIsMoving] = useState(false)
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined)
  useEffect(() => () => clearTimeout(timer.current), [])
  const onScroll = useCallback(() => {
    setIsMoving(true)
    clearTimeout(timer.current)
    timer.current = setTimeout(() => setIsMoving(false), REST_TIME)
  }, [])
  return { isMoving, onScroll }
}

/** Nobody turns to another tab before they have looked at the first one. */
const NEIGHBOUR_DELAY = 1000

function useMadeTabs(tabs: readonly TaskTab[], active: TaskTabKey): ReadonlySet<TaskTabKey> {
  const [made, setMade] = useState<ReadonlySet<TaskTabKey>>(() => new Set([active]))
  const place = tabs.findIndex(({ key }) => key === active)
  const near = tabs.slice(Math.max(0, place - 1), place + 2).map(({ key }) => key)
  useEffect(() => {
    if (near.every((key) => made.has(key))) return
    const timer = setTimeout(() => setMade(new Set([...made, ...near])), NEIGHBOUR_DELAY)
    return () => clearTimeout(timer)
  })
  return made.has(active) ? made : new Set([...made, active])
}

const styles = StyleSheet.create({ tabs: { flex: 1 } })
