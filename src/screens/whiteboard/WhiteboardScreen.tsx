import { useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { isFailure } from '../../api/isFailure'
import { getEntityRoute } from '../../app/routes/entityRoutes'
import type { EntityManager } from '../../entities/EntityManager'
import { useTranslation } from '../../i18n/useTranslation'
import { noteOpening } from '../../models/documents/userDocuments'
import { device } from '../../platform/device'
import type { ScreenProps } from '../../shell/navigation/screenProps'
import { useIsFocused } from '../../shell/navigation/useIsFocused'
import { useEntityManager } from '../../ui/base/useEntityManager'
import { BoardReadOnlyMessage } from '../../ui/boards/BoardReadOnlyMessage'
import { useOpenDocument } from '../../ui/details/useOpenDocument'
import { SvgIcon } from '../../ui/icons/SvgIcon'
import { WrapperIcon } from '../../ui/icons/WrapperIcon'
import { IconButton } from '../../ui/kit/IconButton'
import { useTheme } from '../../ui/kit/useTheme'
import { useWhenOnline } from '../../ui/kit/useWhenOnline'
import { MissingPlace } from '../../ui/page/MissingPlace'
import { Page } from '../../ui/page/Page'
import { useFullscreen } from '../../ui/page/useFullscreen'
import { BLUE_TAG, getDocumentTag } from '../../ui/topbar/getDocumentTag'
import { Whiteboard } from './canvas/Whiteboard'

/** A whiteboard, with its name and what can be done with it as a whole. */
export function WhiteboardScreen({ navigation, params }: ScreenProps<'Whiteboard'>) {
  const { itemId } = params
  const { t } = useTranslation()
  const { colors } = useTheme()
  const entityManager = useEntityManager()
  const documents = entityManager.getCollection('PROJECT_BOARD')
  const board = useOpenDocument({ documents, id: itemId, navigation })
  const [state, load] = useLoadedBoard(itemId)
  const isFocused = useIsFocused(navigation)
  const [isFull, toggleFull] = useFullscreen(isFocused)
  // One that has never come isn't an empty one.
  if (!board || (state !== 'ready' && !holdsItems(itemId, entityManager))) {
    return (
      <MissingPlace
        isLoading={state === 'loading'}
        hasFailed={state === 'failed'}
        onRetry={load}
        document={board}
      />
    )
  }
  const isReadOnly = board.getUserPermission(entityManager.user?.id ?? '') === 'READ_ONLY'
  const tag = getDocumentTag(board, t) ?? (board.isPublic() && { text: t('PUBLIC'), ...BLUE_TAG })
  return (
    <Page
      title={board.get('name') || t('Whiteboard')}
      width="window"
      isBarHidden={isFull}
      bar={{
        leftAction: 'BACK',
        tag: tag || null,
        rightActions: [
          !device.isTablet && {
            key: 'landscape',
            label: t('Landscape'),
            leadingIcon: <SvgIcon name="rotate-screen" size={24} />,
            show: 'always',
            onPress: toggleFull,
          },
          {
            key: 'settings',
            label: t('Board settings'),
            leadingIcon: <WrapperIcon name="settings" size={20} color={colors.primary} />,
            show: 'always',
            onPress: () => navigation.navigate(getEntityRoute('WhiteboardSettings', board.id)),
          },
        ],
      }}
      top={isReadOnly && !isFull && <BoardReadOnlyMessage entityType="PROJECT_BOARD" />}
    >
      <Whiteboard key={board.id} board={board} isFocused={isFocused} />
      {isFull && (
        <View style={styles.back}>
          <IconButton
            icon={<SvgIcon name="rotate-screen" size={24} />}
            label={t('Portrait')}
            onPress={toggleFull}
          />
        </View>
      )}
    </Page>
  )
}

const holdsItems = (id: string, entityManager: EntityManager): boolean =>
  entityManager.getCollection('PROJECT_BOARD').get(id)?.loaded === true ||
  entityManager.getCollection('PROJECT_BOARD_ITEM').filterByProjectBoardId(id).models.length > 0

type LoadState = 'loading' | 'ready' | 'missing' | 'failed'

/** Asks the service for the board at each opening, and notes that it was opened. */
function useLoadedBoard(id: string): [state: LoadState, load: () => void] {
  const entityManager = useEntityManager()
  const [state, setState] = useState<LoadState>('loading')
  const load = () => setState('loading')
  // Of some boards the device holds only what a notification has brought.
  useWhenOnline(() => entityManager.getCollection('PROJECT_BOARD').get(id)?.loaded || load())
  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each opening
  useEffect(() => noteOpening(entityManager, 'projectBoardSettings2', id), [])
  useEffect(() => {
    if (state !== 'loading') return
    const request = new AbortController()
    const end = (next: LoadState) => request.signal.aborted || setState(next)
    const options = { type: 'PROJECT_BOARD', id, force: true, signal: request.signal } as const
    entityManager
      .retrieveEntityAsync(options)
      .then((board) => entityManager.setProjectBoardLoaded(board, true))
      .then(
        () => end('ready'),
        // What the device holds is shown, and stays even when its last item is deleted.
        (answer) => {
          if (holdsItems(id, entityManager)) end('ready')
          else end(isFailure(answer) ? 'failed' : 'missing')
        },
      )
    return () => request.abort()
  }, [id, entityManager, state])
  return [state, load]
}

const styles = StyleSheet.create({ back: { position: 'absolute', left: 30, top: 30 } })
