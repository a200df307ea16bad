import { memo, useCallback, useLayoutEffect, useRef } from 'react'
import {
  FlatList,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  type Role,
  View,
} from 'react-native'
import { Touchable } from '../kit/Touchable'
import { Text } from '../widgets/Text'
import type { EmojiRow } from './buildRows'
import { type EmojiEntry, type SkinTone, withSkinTone } from './emojiSet'
import { emojiStyle } from './emojiStyle'
import { useArrowKeys } from './useArrowKeys'

interface CellLook {
  cellSize: number
  emojiSize: number
  skinTone: SkinTone
  onSelect: (emoji: EmojiEntry) => void
}

interface EmojiGridProps extends CellLook {
  rows: readonly EmojiRow[]
  height: number
  label: string
  /** Each new object brings its row to the top. */
  target: { row: number }
  /** Called with the section that stands at the top. */
  onScrollToSection: (section: number) => void
}

/** Lines of emoji that scroll; only those in view are drawn. */
export function EmojiGrid({
  rows,
  height,
  label,
  target,
  onScrollToSection,
  ...look
}: EmojiGridProps) {
  const { cellSize, emojiSize, skinTone, onSelect } = look
  const area = useRef<View>(null)
  const list = useRef<FlatList<EmojiRow>>(null)
  useArrowKeys(area)
  useLayoutEffect(() => {
    list.current?.scrollToOffset({ offset: target.row * cellSize, animated: false })
  }, [target, cellSize])
  const renderItem = useCallback(
    ({ item }: { item: EmojiRow }) => (
      <Line row={item} {...{ cellSize, emojiSize, skinTone, onSelect }} />
    ),
    [cellSize, emojiSize, skinTone, onSelect],
  )
  const onScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const top = rows[Math.round(nativeEvent.contentOffset.y / cellSize)]
    if (top) onScrollToSection(top.section)
  }
  return (
    <View ref={area} role={'listbox' as Role} aria-label={label} tabIndex={0} style={{ height }}>
      <FlatList
        ref={list}
        data={rows}
        renderItem={renderItem}
        keyExtractor={({ key }) => key}
        getItemLayout={(_, index) => ({ length: cellSize, offset: cellSize * index, index })}
        initialNumToRender={6}
        windowSize={7}
        keyboardShouldPersistTaps="handled"
        scrollEventThrottle={64}
        onScroll={onScroll}
      />
    </View>
  )
}

const Line = memo(function Line({ row, ...look }: CellLook & { row: EmojiRow }) {
  return (
    <View style={{ flexDirection: 'row', height: look.cellSize }}>
      {row.emoji.map((emoji) => (
        <Cell key={emoji.native} emoji={emoji} {...look} />
      ))}
    </View>
  )
})

function Cell({
  emoji,
  cellSize,
  emojiSize,
  skinTone,
  onSelect,
}: CellLook & { emoji: EmojiEntry }) {
  return (
    <Touchable
      role="option"
      label={emoji.name}
      tabIndex={-1}
      onPress={() => onSelect(emoji)}
      style={{
        width: cellSize,
        height: cellSize,
        borderRadius: cellSize / 4,
        alignItems: 'center',
        justifyContent: 'center',
      }}
    >
      <Text allowFontScaling={false} selectable={false} style={emojiStyle(emojiSize)}>
        {withSkinTone(emoji.native, skinTone)}
      </Text>
    </Touchable>
  )
}
