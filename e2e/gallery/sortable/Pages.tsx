/*
 * Joins tabs, a pager of two pages and a floating button. A tab press asks the pager to move, and
 * the pager reports the selected page, which sets `key` and so the active tab. Scrolling feeds one
 * handler that updates `snap` for the button's control and tells the tabs the offset. The second
 * page holds the whole branch list, so its sorting works inside a pager.
 */
import { useRef, useState } from 'react'
import { Animated, StyleSheet, useWindowDimensions, View } from 'react-native'
import { FloatingActionButton } from '../../../src/ui/buttons/FloatingActionButton'
import { WrapperIcon } from '../../../src/ui/icons/WrapperIcon'
import { Page } from '../../../src/ui/pager/Page'
import { Pager, type PagerHandle } from '../../../src/ui/pager/Pager'
import { PagerControl } from '../../../src/ui/pager/PagerControl'
import { ListPanResponder } from '../../../src/ui/sortable/ListPanResponder'
import { PagerTabs, type PagerTabsHandle } from '../../../src/ui/sortable/PagerTabs'
import { Tab } from '../../../src/ui/sortable/Tab'
import { Text } from '../../../src/ui/widgets/Text'
import { BranchList } from './BranchList'

/** A screen of two pages with tabs above them, and icons below the first one. */
export function Pages() {
  // Read from the window, so the pager, its pages and the button's control get the same new width
  // after a resize.
  const { width } = useWindowDimensions()
  const pager = useRef<PagerHandle>(null)
  const tabs = useRef<PagerTabsHandle>(null)
  // Must be one of the strings used both as a tab's `id` and as a page's `key`; a mismatch leaves
  // no tab active.
  const [key, setKey] = useState('DETAILS')
  // Created once and kept, because the scroll handler and `PagerControl` must share the same value
  // across renders.
  const [snap] = useState(() => new Animated.Value(0))
  // Built once as well. It maps the horizontal offset into `snap`, and the listener looks up
  // `tabs.current` at each event, so it doesn't matter that the ref is still null when the handler
  // is made.
  const [follow] = useState(() =>
    Animated.event([{ nativeEvent: { contentOffset: { x: snap } } }], {
      useNativeDriver: false,
      listener: ({ nativeEvent }) =>
        tabs.current?.onScrollColumns((nativeEvent as never as Offset).contentOffset),
    }),
  )
  // `visibleMap` has one entry for each page in order: the button is hidden on Details and visible
  // on Branches. The icon tabs at the bottom of the first page have a fixed active key and no
  // press handler.
  return (
    <View style={{ height: 760, overflow: 'hidden' }}>
      <ListPanResponder>
        <PagerTabs
          ref={tabs}
          activeKey={key}
          onPress={({ index }) => pager.current?.setPage(index)}
        >
          <Tab id="DETAILS" label="Details" />
          <Tab id="BRANCHES" label="Children (500)" />
        </PagerTabs>
        <Pager
          ref={pager}
          width={width}
          pageWidth={width}
          initialPage="DETAILS"
          onPageSelected={({ pageKey }) => setKey(pageKey)}
          onScroll={follow}
        >
          <Page key="DETAILS">
            <View style={styles.details}>
              <Text testID="page">{key}</Text>
            </View>
            <PagerTabs activeKey="STYLE" invert bottom>
              <Tab
                id="STYLE"
                aria-label="Style"
                label={<WrapperIcon name="editor_style_tab" size={24} />}
              />
              <Tab
                id="NOTES"
                aria-label="Notes"
                label={<WrapperIcon name="editor_notes_tab" size={24} />}
              />
              <Tab
                id="TASKS"
                aria-label="Tasks"
                label={<WrapperIcon name="editor_tasks_tab" size={24} />}
              />
            </PagerTabs>
          </Page>
          <Page key="BRANCHES">
            <BranchList />
          </Page>
        </Pager>
        <PagerControl
          pageWidth={width}
          snap={snap}
          visiblePosition={-56}
          hiddepPosition={108}
          visibleMap={[false, true]}
        >
          <FloatingActionButton
            label="Add"
            onPress={() => {}}
            icon="wb-plus"
            bottom={1}
            right={16}
          />
        </PagerControl>
      </ListPanResponder>
    </View>
  )
}

/**
 * Describes the one part of the scroll event that the listener reads.
 */
interface Offset {
  contentOffset: { x: number }
}

const styles = StyleSheet.create({
  details: { flex: 1, alignItems: 'center', justifyContent: 'center' },
})
