import { type ComponentType, Fragment } from 'react'
import { useTranslation } from '../../../i18n/useTranslation'
import { changeLayout } from '../../../layout/drawing/changeLayout'
import { PaperModel } from '../../../models/maps/PaperModel'
import { useEntityManager } from '../../../ui/base/useEntityManager'
import { useEntityValue } from '../../../ui/base/useEntityValue'
import { DocumentArchive } from '../../../ui/documents/details/DocumentArchive'
import { DocumentName } from '../../../ui/documents/details/DocumentName'
import { DocumentPermissions } from '../../../ui/documents/details/DocumentPermissions'
import { SwitchSection } from '../../../ui/documents/details/SwitchRow'
import { Divider } from '../../../ui/kit/Divider'
import { hasMapRight, mayEditMap } from '../../../ui/rights/mapRights'
import { mapPictures } from '../map/sheet/mapPictures'
import { PaperMembers } from './PaperMembers'
import { PaperStyles } from './PaperStyles'
import type { SectionProps } from './sectionProps'

/** All that can be set of a mind map or of a template, by who looks at it. */
export const PaperSections = (props: SectionProps) =>
  sections
    .filter(([, isShown]) => isShown(props.paper))
    .map((row, place) => {
      const [Section] = row
      return (
        <Fragment key={sections.indexOf(row)}>
          {place > 0 && <Divider />}
          <Section {...props} />
        </Fragment>
      )
    })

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

function PaperName({ paper, navigation }: SectionProps) {
  const { t } = useTranslation()
  return (
    <DocumentName
      document={paper}
      navigation={navigation}
      label={t('Mind Map name')}
      refusal={t("You don't have permission to edit this Mind Map's name.")}
      mayBeEmpty
    />
  )
}

function PaperPermissions({ paper, navigation }: SectionProps) {
  const { t } = useTranslation()
  return (
    <DocumentPermissions
      document={paper}
      navigation={navigation}
      deletingLabel={t("Who can delete other's branches, categories and relationships?")}
      invitingLabel={t('Who can invite others to the Mind Map?')}
    />
  )
}

function PaperArchive({ paper, navigation }: SectionProps) {
  const { t } = useTranslation()
  return (
    <DocumentArchive
      document={paper}
      navigation={navigation}
      label={t('Archive Mind Map')}
      ask={(archived, label) =>
        archived
          ? {
              title: t('Archive Mind Map?'),
              message: t("Are you sure you want to archive '{{label}}'?", { label }),
            }
          : {
              title: t('Unarchive Mind Map?'),
              message: t("Are you sure you want to unarchive '{{label}}'?", { label }),
            }
      }
    />
  )
}

/** Whether the map is drawn on a dark ground. */
function PaperDarkMode({ paper, navigation }: SectionProps) {
  const { t } = useTranslation()
  const entityManager = useEntityManager()
  const change = (dark: boolean) => {
    if (!mayEditMap(paper, 'update/dark', { entityManager, navigation, t })) return
    if (dark !== paper.getDarkMode()) paper.setDarkMode(entityManager, dark)
  }
  return (
    <SwitchSection
      kitIcon="theme-light-dark"
      label={t('Dark Background')}
      isOn={paper.getDarkMode()}
      onChange={change}
    />
  )
}

/** Whether the user sees who has made each branch. Everybody has their own. */
function PaperShowCreators({ paper }: SectionProps) {
  const { t } = useTranslation()
  const entityManager = useEntityManager()
  const { user } = entityManager
  const isShown = useEntityValue(
    user,
    'change:paperSettings2',
    () => user?.getPaperSettings2(paper.id)?.showCreatorAvatars === true,
  )
  return (
    <SwitchSection
      icon="users"
      label={t('Show Creators')}
      isOn={isShown}
      onChange={(value) => user?.setShowCreatorAvatars(entityManager, paper.id, value)}
    />
  )
}

/** Whether members vote on branches. */
function PaperVoting({ paper }: SectionProps) {
  const { t } = useTranslation()
  const entityManager = useEntityManager()
  return (
    <SwitchSection
      icon="like"
      label={t('Voting')}
      isOn={paper.isVotingEnabled()}
      onChange={(voting) => paper.setVotingEnabled(entityManager, voting)}
    />
  )
}

/** Whether an organic map makes room for its branches by itself. */
function PaperLayoutType({ paper }: SectionProps) {
  const { t } = useTranslation()
  const entityManager = useEntityManager()
  const { PARTIAL, NONE } = PaperModel.LayoutTypes
  const surroundings = { entityManager, getPictureSize: mapPictures.getSize }
  return (
    <SwitchSection
      icon="autolayout"
      label={t('Layout')}
      isOn={paper.getLayoutType() === PARTIAL}
      onChange={(isOn) => changeLayout(paper, isOn ? PARTIAL : NONE, surroundings)}
    />
  )
}
