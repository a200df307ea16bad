import { getEntityRoute } from '../../app/routes/entityRoutes'
import type { EntityManager } from '../../entities/EntityManager'
import { useTranslation } from '../../i18n/useTranslation'
import { getMakerAttributes } from '../../models/documents/makerAttributes'
import type { ProjectBoardModel } from '../../models/whiteboards/ProjectBoardModel'
import { showAlert } from '../../platform/alerts'
import type { ScreenProps } from '../../shell/navigation/screenProps'
import { useEntityManager } from '../../ui/base/useEntityManager'
import { NewDocumentPage } from '../../ui/documents/newDocument/NewDocumentPage'
import { useNewDocument, useNewText } from '../../ui/documents/newDocument/useNewDocument'
import { hasOwnKeyboard } from '../../ui/fields/hasOwnKeyboard'
import { WhiteboardFields } from './WhiteboardFields'

/** Makes an empty whiteboard, which takes the place of the form. */
export function NewWhiteboardScreen({ navigation }: ScreenProps<'NewWhiteboard'>) {
  const { t } = useTranslation()
  const entityManager = useEntityManager()
  const [description, setDescription] = useNewText(navigation, 'PROJECT_BOARD:description')
  const form = useNewDocument(navigation, 'PROJECT_BOARD', () =>
    showAlert({
      title: t('Add Whiteboard name!'),
      buttons: [{ text: t('OK') }],
      dismissable: true,
    }),
  )
  const { ref, value, onChange } = form.nameField
  const create = () =>
    form.create((name) =>
      getEntityRoute('Whiteboard', createWhiteboard({ name, description }, entityManager).id),
    )
  return (
    <NewDocumentPage
      title={t('New Whiteboard')}
      createButton={{ label: t('Create whiteboard'), icon: 'plus' }}
      onPressCreate={create}
    >
      <WhiteboardFields
        name={{
          ref,
          value,
          onChangeText: onChange,
          placeholder: t('e.g. My Board'),
          autoFocus: true,
          onSubmitEditing: hasOwnKeyboard() ? create : undefined,
          blurOnSubmit: !hasOwnKeyboard(),
        }}
        description={{ value: description, onChangeText: setDescription }}
      />
    </NewDocumentPage>
  )
}

/** Makes an empty whiteboard that can be opened at once. */
function createWhiteboard(
  { name, description }: { name: string; description: string },
  entityManager: EntityManager,
): ProjectBoardModel {
  const { members, ...maker } = getMakerAttributes(entityManager.user, 'PROJECT_BOARD')
  const board = entityManager.addEntity({
    entityType: 'PROJECT_BOARD',
    attributes: {
      name,
      description: description.trim() || null,
      ...maker,
      members: members.map((member) => ({ ...member, lockedReason: null })),
      type: 'NORMAL',
      backgroundColor: '#ffffff',
      voting: true,
    },
  })
  entityManager.setProjectBoardLoaded(board, true)
  return board
}
