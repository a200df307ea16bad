/*
 * Sets up the floating tools and dialogs of the mind map screen with invented items. Several
 * examples write what a view asks for to a log line under it, so that a press can be read back
 * from the page; others pass a callback that does nothing. The models come from the store next
 * door, but the place of an active item is worked out here by hand, as no layout runs.
 */
import { useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { createNode } from '../../../src/layout/engine/createNode'
import { PaperActions } from '../../../src/layout/engine/PaperActions'
import { AddBranchDialog } from '../../../src/screens/mindmap/map/AddBranchDialog'
import { MindMapOnboarding } from '../../../src/screens/mindmap/map/MindMapOnboarding'
import { PaperNotice } from '../../../src/screens/mindmap/map/PaperNotice'
import { ActionBar } from '../../../src/screens/mindmap/map/tools/ActionBar'
import { AddButtons } from '../../../src/screens/mindmap/map/tools/AddButtons'
import { findBarAnchor, listAddPlaces } from '../../../src/screens/mindmap/map/tools/barGeometry'
import { PaperItemCategoriesDialog } from '../../../src/screens/mindmap/map/tools/PaperItemCategoriesDialog'
import { PaperToolbar } from '../../../src/screens/mindmap/map/tools/PaperToolbar'
import { AnonUserAuthenticationButtons } from '../../../src/screens/mindmap/map/visitors/AnonUserAuthenticationButtons'
import { AnonUserNameDialog } from '../../../src/screens/mindmap/map/visitors/AnonUserNameDialog'
import { EnterPasswordDialog } from '../../../src/screens/mindmap/map/visitors/EnterPasswordDialog'
import { PaperActionsContext } from '../../../src/screens/mindmap/PaperActionsContext'
import { getItem, getMap, store } from './store'

const ignore = () => {}

/** Says what the views above it have asked for. */
function useLog() {
  const [log, setLog] = useState<readonly string[]>([])
  // Falsy words are dropped, so a false in last place leaves no trace in the line. The updater
  // form keeps both entries when two are noted before the next render.
  const note = (...words: unknown[]) =>
    setLog((before) => [...before, words.filter(Boolean).join(' ')])
  return { note, shown: <Text testID="log">{log.join(', ')}</Text> }
}

/**
 * Two ids make a multiple selection; slice(1) below leaves only b.
 */
const SELECTION = ['a', 'b']

export function Toolbars() {
  const { note, shown } = useLog()
  const toolbar = {
    paper: getMap('map'),
    selectedItemIds: SELECTION,
    onPressMultiSelect: () => note('multi-select'),
    onPressToggleFullscreen: () => note('full screen'),
    fullscreen: false,
    showMapShortcut: false,
  }
  // The initialiser runs once per mount, so a new log entry, which renders this component again,
  // keeps the same PaperActions in the context.
  const [actions] = useState(() => new PaperActions({ entityManager: store, paperId: 'map' }))
  return (
    <PaperActionsContext value={actions}>
      <View style={styles.list}>
        <PaperToolbar {...toolbar} enableMultiSelect={false} />
        <PaperToolbar {...toolbar} enableMultiSelect={false} showMapShortcut />
        <PaperToolbar {...toolbar} enableMultiSelect />
        <PaperToolbar {...toolbar} enableMultiSelect selectedItemIds={SELECTION.slice(1)} />
        {shown}
      </View>
    </PaperActionsContext>
  )
}

type Item = Parameters<typeof getItem>[0]

/** An item as a map lays it out, with what stands around it while it is active. */
function Active({ id, isRight = true }: { id: Item; isRight?: boolean }) {
  const { note, shown } = useLog()
  const model = getItem(id)
  // The paper has to be the one the item names in the store: line belongs to organic, the others
  // to map.
  const paper = getMap(id === 'line' ? 'organic' : 'map')
  const [width, height] = [130, 42]
  const isIdea = model.isMainIdea()
  // x is the middle of a main idea, but the outer edge of a branch: the right edge on the right
  // side, the left edge on the left. All three values give the same box from 110 to 240, since 175
  // - 65, 240 - 130 and 110 are equal.
  const x = isIdea ? 175 : isRight ? 240 : 110
  // Position and size go onto the node itself, because findBarAnchor and listAddPlaces get nothing
  // but the node. y is the middle of the height, hence the box's top at 100 - 21 = 79.
  const node = Object.assign(createNode(model, 0, undefined), {
    ...{ x, y: 100, width, height, right: isRight },
  })
  const left = isIdea ? x - width / 2 : isRight ? x - width : x
  const anchor = findBarAnchor(node)
  return (
    <View testID="active">
      <View style={styles.map}>
        <View style={[styles.box, { left, top: 100 - height / 2, width, height }]} />
        <View style={[styles.point, { left: anchor.x, top: anchor.y }]}>
          <ActionBar node={node} paper={paper} onGoTo={note} onVote={() => note('vote')} />
        </View>
        {listAddPlaces(node).map((place) => (
          <View key={place.side} style={[styles.point, { left: place.x, top: place.y }]}>
            <AddButtons
              node={node}
              paper={paper}
              side={place.side}
              onAdd={(side, isBox) => note('add', side, isBox && 'box')}
            />
          </View>
        ))}
      </View>
      {shown}
    </View>
  )
}

export const ActiveItems = () => (
  <View style={styles.list}>
    <Active id="idea" />
    <Active id="a" />
    <Active id="b" isRight={false} />
    <Active id="line" />
  </View>
)

export const Bars = () => (
  <>
    <PaperNotice message="Radial View is not supported on Mobile" />
    <AnonUserAuthenticationButtons paperId="map" />
  </>
)

/**
 * The categories in the store all name map as their paper, so organic has none to list.
 */
export const NoCategories = () => (
  <PaperItemCategoriesDialog
    paper={getMap('organic')}
    isVisible
    onClose={ignore}
    onPressCategory={ignore}
  />
)

/**
 * The dialog is open only while result is null. String(ok) turns even false into text, so any
 * answer closes it and then stands on the page.
 */
export function Password() {
  const [result, setResult] = useState<string | null>(null)
  return (
    <>
      <EnterPasswordDialog
        isVisible={result === null}
        paperId="map"
        onClose={(ok) => setResult(String(ok))}
      />
      <Text testID="log">{result}</Text>
    </>
  )
}

export const VisitorName = () => <AnonUserNameDialog isVisible onClose={ignore} />

export const BranchName = () => <AddBranchDialog isVisible keepAs="branch:idea" onClose={ignore} />

export const Guide = () => (
  <View style={styles.screen}>
    <MindMapOnboarding paperId="map" />
  </View>
)

const styles = StyleSheet.create({
  list: { gap: 24 },
  map: { width: 350, height: 170, backgroundColor: '#f6f7f9' },
  box: {
    position: 'absolute',
    borderWidth: 2,
    borderRadius: 8,
    borderColor: '#169aff',
    backgroundColor: '#ffffff',
  },
  point: { position: 'absolute', width: 0, height: 0 },
  screen: { height: 700 },
})
