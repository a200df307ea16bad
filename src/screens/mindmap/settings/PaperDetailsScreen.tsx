import { type ComponentType, Fragment, useRef } from 'react'
import { useTranslation } from '../../../i18n/useTranslation'
import type { PaperModel } from '../../../models/maps/PaperModel'
import type { ScreenProps } from '../../../shell/navigation/screenProps'
import { useEntityManager } from '../../../ui/base/useEntityManager'
import { BoardReadOnlyMessage } from '../../../ui/documents/BoardReadOnlyMessage'
import { useOpenDocument } from '../../../ui/documents/details/useOpenDocument'
import { Divider } from '../../../ui/kit/Divider'
import { ScreenPage } from '../../../ui/page/ScreenPage'
import { mayOnlyRead } from '../../../ui/rights/documentRights'
import { hasMapRight } from '../../../ui/rights/mapRights'
import { getDocumentTag } from '../../../ui/topbar/getDocumentTag'
import { toMenuAction } from '../../../ui/topbar/menuEntry'
import { Loader } from '../../../ui/widgets/Loader'
import { copyMapLink, createTemplate, deleteMap } from './mapActions'
import { PaperArchive } from './PaperArchive'
import { PaperDarkMode } from './PaperDarkMode'
import { PaperLayoutType } from './PaperLayoutType'
import { PaperMembers } from './PaperMembers'
import { PaperName } from './PaperName'
import { PaperPermissions } from './PaperPermissions'
import { PaperShowCreators } from './PaperShowCreators'
import { PaperStyles } from './PaperStyles'
import { PaperVoting } from './PaperVoting'
import type { SectionProps } from './sectionProps'

/** Of the templates that come with the service only the name is shown. */
const isOurs = (paper: PaperModel) => !paper.isOfService()
const isMap = (paper: PaperModel) => !paper.isTypeTemplate()
const mayEdit = (paper: PaperModel) => isOurs(paper) && hasMapRight(paper, 'update')

const sections: readonly [ComponentType<SectionProps>, (paper: PaperModel) => boolean][] = [
  [PaperName, () => true],
  [PaperMembers, isMap],
  [PaperPermissions, isMap],
  [PaperArchive, (paper) => isMap(paper) && hasMapRight(paper, 'update/archived')],
  [PaperStyles, (paper) => isOurs(paper) && hasMapRight(paper, 'update/themeId')],
  [PaperDarkMode, (paper) => isMap(paper) && hasMapRight(paper, 'update/dark')],
  [PaperShowCreators, mayEdit],
  [PaperVoting, mayEdit],
  [PaperLayoutType, (paper) => mayEdit(paper) && paper.isOrganicTheme()],
]

/** The settings of a mind map or of a template. Each change counts, and is sent, at once. */
export function PaperDetailsScreen({
  navigation,
  params: { paperId },
}: ScreenProps<'PaperSettings'>) {
  const { t } = useTranslation()
  const entityManager = useEntityManager()
  const isDeleting = useRef(false)
  const paper = useOpenDocument({ type: 'PAPER', id: paperId, navigation, isDeleting })
  if (!paper) {
    return (
      <ScreenPage title={t('Settings')} bar={{ leftAction: 'BACK' }}>
        <Loader size="small" />
      </ScreenPage>
    )
  }
  const surroundings = { entityManager, navigation, t }
  const isReadOnly = mayOnlyRead(paper, surroundings.entityManager)
  const shown = sections.filter(([, isShown]) => isShown(paper))
  return (
    <ScreenPage
      title={t('Settings for {{name}}', { name: paper.getName() })}
      bar={{
        leftAction: 'BACK',
        tag: getDocumentTag(paper, t),
        rightActions: [
          'CHAT',
          'NOTIFICATIONS',
          toMenuAction({
            key: 'copy-link',
            label: paper.isTypeTemplate() ? t('Copy template link') : t('Copy Mind Map link'),
            icon: 'editor_options_copy',
            onPress: () => copyMapLink(paper, surroundings),
          }),
          paper.isTypeNormal() &&
            toMenuAction({
              key: 'create-template',
              label: t('Create Template from Mind Map'),
              icon: 'template',
              onPress: () => createTemplate(paper, surroundings),
            }),
          toMenuAction({
            key: 'delete',
            label: t('Delete Mind Map'),
            icon: 'delete',
            color: '#e96451',
            isRefused: !hasMapRight(paper, 'update/deleted'),
            onPress: () => deleteMap(paper, surroundings, isDeleting),
          }),
        ],
      }}
      top={isReadOnly && <BoardReadOnlyMessage entityType="PAPER" />}
    >
      {shown.map(([Section], place) => (
        <Fragment key={Section.name}>
          {place > 0 && <Divider />}
          <Section paper={paper} navigation={navigation} />
        </Fragment>
      ))}
    </ScreenPage>
  )
}
