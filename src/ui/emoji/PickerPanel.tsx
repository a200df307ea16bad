import { useCallback, useState } from 'react'
import { StyleSheet, useWindowDimensions, View } from 'react-native'
import { useTranslation } from '../../i18n/useTranslation'
import { useFoundCount } from '../fields/useFoundCount'
import { elevation } from '../kit/motion/elevation'
import { theme } from '../kit/theme'
import { Text } from '../widgets/Text'
import { CategoryBar } from './CategoryBar'
import { EmojiGrid } from './EmojiGrid'
import { type EmojiEntry, type PickedEmoji, type SkinTone, withSkinTone } from './emojiSet'
import { PickerHeader } from './PickerHeader'
import { addRecent, usePickerMemory } from './pickerMemory'
import type { PickerSettings } from './pickerSettings'
import { SkinToneBar } from './SkinToneBar'
import { usePickerRows } from './usePickerRows'

interface PickerPanelProps extends PickerSettings {
  onSelect: (emoji: PickedEmoji) => void
  onPressClose: () => void
}

const MARGIN = 16
const PADDING = 8
const TITLE_HEIGHT = 32

/** What the picker shows: a search, the categories, and some lines of emoji that scroll. */
export function PickerPanel({ onSelect, onPressClose, ...settings }: PickerPanelProps) {
  const { emojiSize, perLine } = settings
  const { t } = useTranslation()
  const [memory, remember] = usePickerMemory()
  const [text, setText] = useState('')
  const [section, setSection] = useState(0)
  const [target, setTarget] = useState({ row: 0 })
  const [isChoosingTone, setIsChoosingTone] = useState(false)
  const window = useWindowDimensions()
  const room = Math.floor((window.width - 2 * (MARGIN + PADDING)) / perLine)
  const cellSize = Math.min(emojiSize + 16, room)

  const wanted = text.trim()
  const { sections, rows, findRow } = usePickerRows(memory.recent, wanted, perLine)
  const foundCount = rows.reduce((count, { emoji }) => count + emoji.length, 0)
  useFoundCount(wanted, foundCount)
  const title = wanted ? undefined : sections[section]?.label

  const select = useCallback(
    ({ id, native }: EmojiEntry) => {
      const toned = withSkinTone(native, memory.skinTone)
      remember(addRecent(memory, native))
      onSelect({ id, native: toned })
    },
    [memory, remember, onSelect],
  )
  const show = (search: string, row: number) => {
    setText(search)
    setTarget({ row })
  }
  const chooseTone = (skinTone: SkinTone) => {
    remember({ ...memory, skinTone })
    setIsChoosingTone(false)
  }

  return (
    <View style={[styles.panel, { width: cellSize * perLine + 2 * PADDING }]}>
      <PickerHeader
        text={text}
        fontSize={settings.fontSize}
        skinTone={memory.skinTone}
        isChoosingTone={isChoosingTone}
        onChangeText={(search) => show(search, 0)}
        onSubmit={() => wanted && rows[0]?.emoji[0] && select(rows[0].emoji[0])}
        onPressTone={() => setIsChoosingTone(!isChoosingTone)}
        onPressClose={onPressClose}
      />
      {isChoosingTone ? (
        <SkinToneBar tone={memory.skinTone} size={settings.anchorSize} onSelect={chooseTone} />
      ) : (
        <CategoryBar
          sections={sections}
          current={wanted ? null : section}
          size={settings.anchorSize}
          color={settings.accentColor}
          onPress={(index) => show('', findRow(index))}
        />
      )}
      {title && (
        <Text numberOfLines={1} style={styles.title}>
          {t(title)}
        </Text>
      )}
      {rows.length === 0 && <Text style={styles.nothing}>{t('No Emoji Found')}</Text>}
      <EmojiGrid
        rows={rows}
        label={t('Emoji')}
        height={cellSize * settings.rows + (title ? 0 : TITLE_HEIGHT)}
        cellSize={cellSize}
        emojiSize={Math.min(emojiSize, cellSize - 8)}
        skinTone={memory.skinTone}
        target={target}
        onSelect={select}
        onScrollToSection={setSection}
      />
    </View>
  )
}

const { colors } = theme

const styles = StyleSheet.create({
  panel: {
    padding: PADDING,
    borderRadius: 16,
    backgroundColor: colors.surface,
    ...elevation(20),
  },
  title: {
    height: TITLE_HEIGHT,
    lineHeight: TITLE_HEIGHT,
    paddingHorizontal: 8,
    color: colors.quiet,
    fontWeight: '600',
  },
  nothing: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 72,
    textAlign: 'center',
    color: colors.quiet,
  },
})
