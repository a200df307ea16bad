import { useRef } from 'react'
import { ScrollView, StyleSheet, Text, View } from 'react-native'
import arrow from '../../../assets/animations/people/arrow.json'
import { useTranslation } from '../../i18n/useTranslation'
import { VectorAnimation } from '../../ui/animation/VectorAnimation'
import { useEntityManager } from '../../ui/base/useEntityManager'
import { useEntityValue } from '../../ui/base/useEntityValue'
import { useFloatingBottom } from '../../ui/buttons/useFloatingBottom'
import { EmptyState } from '../../ui/kit/EmptyState'
import { MaterialIcon } from '../../ui/kit/MaterialIcon'
import { rowStyles } from '../../ui/kit/rowStyles'
import { Touchable } from '../../ui/kit/Touchable'
import { column, space } from '../../ui/kit/tokens'
import { typography } from '../../ui/kit/typography'
import { useTheme } from '../../ui/kit/useTheme'
import { useKeyboard } from '../../ui/kit/window/useKeyboard'
import { findInvitable } from './inviting/invitations'
import { rowLook } from './rows/rowLook'

interface NoChatsProps {
  searchText: string
  onInvite: (address: string) => void
}

/** Stands in the place of an empty list: an address that was searched for can be invited. */
export function NoChats({ searchText, onInvite }: NoChatsProps) {
  const entityManager = useEntityManager()
  const invitable = useEntityValue(entityManager.user, 'change:contacts', () =>
    findInvitable(searchText, entityManager),
  )
  if (invitable) return <InviteRow address={invitable} onPress={() => onInvite(invitable)} />
  return <NothingFound searchText={searchText.trim()} />
}

function InviteRow({ address, onPress }: { address: string; onPress: () => void }) {
  const { t } = useTranslation()
  const { colors } = useTheme()
  return (
    <Touchable onPress={onPress} style={[rowStyles.row, rowLook.row, rowLook.line, column.text]}>
      <MaterialIcon name="email-outline" color={colors.primary} />
      <Text numberOfLines={2} style={[typography.body1, rowStyles.label]}>
        {t('Invite {{trimmedSearchText}}', { trimmedSearchText: address })}
      </Text>
    </Touchable>
  )
}

function NothingFound({ searchText }: { searchText: string }) {
  const { t } = useTranslation()
  const text = searchText
    ? t('No results for {{searchText}}', { searchText })
    : t("Let's start a new direct or group chat")
  const hasRoom = useKeyboard().height === 0
  const bottom = useFloatingBottom()
  const scroller = useRef<ScrollView>(null)
  // On a phone held sideways, the picture leaves no room for the words.
  const showWords = () => scroller.current?.scrollToEnd({ animated: false })
  return (
    <View style={styles.area}>
      <ScrollView
        ref={scroller}
        onContentSizeChange={showWords}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={styles.content}
      >
        {hasRoom ? (
          <EmptyState drawing={searchText ? 'search' : 'chats'} text={text} />
        ) : (
          <Text style={[typography.body1, styles.text]}>{text}</Text>
        )}
      </ScrollView>
      {!searchText && (
        <View style={[styles.arrow, { bottom }]}>
          <VectorAnimation source={arrow} isPlaying />
        </View>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  area: { flex: 1 },
  // The floating button and its arrow leave the words free.
  content: { flexGrow: 1, paddingBottom: 30 + 64 },
  text: { padding: space.group, textAlign: 'center' },
  /** Just before the floating button, which it points at. */
  arrow: {
    position: 'absolute',
    right: 30 + 64 + space.part,
    width: 96,
    height: 64,
    pointerEvents: 'none',
  },
})
