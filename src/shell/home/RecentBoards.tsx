import { useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { useTranslation } from '../../i18n/useTranslation'
import type { DocumentModel } from '../../models/documents/DocumentModel'
import { useLiveData } from '../../ui/base/useLiveData'
import { partHeading } from '../../ui/kit/heading'
import { space } from '../../ui/kit/tokens'
import { typography } from '../../ui/kit/typography'
import { CardGrid } from '../../ui/page/CardGrid'
import { Text } from '../../ui/widgets/Text'
import { fetchTaskForm, HomeTaskForm } from '../laterParts'
import { RecentBoard } from './RecentBoard'
import { RecentBoardsData } from './RecentBoardsData'

const MIN_CARD_WIDTH = 400

/** Cards of the boards that the user opened last, in as many columns as there is room for. */
export function RecentBoards() {
  const { t } = useTranslation()
  const boards = useLiveData(RecentBoardsData)
  // Not in its card, which may go while the user is typing.
  const [taskBoard, setTaskBoard] = useState<DocumentModel | null>(null)
  // What is typed before the form is there would be lost.
  useEffect(fetchTaskForm, [])
  return (
    <>
      {boards.length > 0 && (
        <View style={styles.section}>
          <Text {...partHeading} style={typography.subtitle1}>
            {t('Recently opened')}
          </Text>
          <CardGrid minWidth={MIN_CARD_WIDTH}>
            {boards.map((board) => (
              <RecentBoard key={board.id} board={board} onAddTask={setTaskBoard} />
            ))}
          </CardGrid>
        </View>
      )}
      {taskBoard && (
        <HomeTaskForm
          viewType="ADD_TASK_TO_PROJECT"
          initialProjectId={taskBoard.id}
          onClose={() => setTaskBoard(null)}
        />
      )}
    </>
  )
}

const styles = StyleSheet.create({ section: { gap: 12, padding: space.edge } })
