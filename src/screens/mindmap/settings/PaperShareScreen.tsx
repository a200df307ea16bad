import { StyleSheet, Text } from 'react-native'
import { AppConfig } from '../../../basics/appConfig'
import type { TextKey } from '../../../i18n/tables'
import { useTranslation } from '../../../i18n/useTranslation'
import type { ScreenProps } from '../../../shell/navigation/screenProps'
import { useEntityManager } from '../../../ui/base/useEntityManager'
import { DetailsRow } from '../../../ui/documents/details/DetailsRow'
import { DetailsSection } from '../../../ui/documents/details/DetailsSection'
import { PublicLink } from '../../../ui/documents/details/PublicLink'
import { SwitchRow } from '../../../ui/documents/details/SwitchRow'
import { useOpenDocument } from '../../../ui/documents/details/useOpenDocument'
import { Divider } from '../../../ui/kit/Divider'
import { space } from '../../../ui/kit/tokens'
import { typography } from '../../../ui/kit/typography'
import { useTheme } from '../../../ui/kit/useTheme'
import { ScreenPage } from '../../../ui/page/ScreenPage'
import { hasMapRight, mayEditMap } from '../../../ui/rights/mapRights'
import { Loader } from '../../../ui/widgets/Loader'
import { PaperPassword } from './PaperPassword'
import type { SectionProps } from './sectionProps'

/** Opens a mind map to everybody who has its link, and says what they may do there. */
export function PaperShareScreen({ navigation, params: { paperId } }: ScreenProps<'PaperShare'>) {
  const { t } = useTranslation()
  const paper = useOpenDocument({ type: 'PAPER', id: paperId, navigation })
  return (
    <ScreenPage title={t('Public Sharing')} bar={{ leftAction: 'BACK' }}>
      {paper ? <PaperShare paper={paper} /> : <Loader size="small" />}
      {paper?.isPublic() && !paper.isTypeTemplate() && (
        <>
          <Divider />
          <PaperPublicPermissions paper={paper} navigation={navigation} />
          <Divider />
          <PaperPassword paper={paper} navigation={navigation} />
        </>
      )}
    </ScreenPage>
  )
}

/** Whether the map is public, and where it then is. */
function PaperShare({ paper }: Pick<SectionProps, 'paper'>) {
  const { t } = useTranslation()
  const entityManager = useEntityManager()
  return (
    <DetailsSection icon="share">
      <SwitchRow
        label={t('Enable public sharing')}
        isOn={paper.isPublic()}
        disabled={!hasMapRight(paper, 'update/visibility')}
        onChange={(isOn) => paper.setVisibility(entityManager, isOn ? 'PUBLIC' : 'PRIVATE')}
      />
      {paper.isPublic() && (
        <PublicLink
          link={`${AppConfig.services.share.url}/mindmaps/${paper.id}`}
          text={t(
            'Share this link with colleagues or friends to allow them to gain instant access to this map.',
          )}
        />
      )}
    </DetailsSection>
  )
}

/** What those who come by the link may do on the map. */
function PaperPublicPermissions(section: SectionProps) {
  const { t } = useTranslation()
  const { colors } = useTheme()
  return (
    <DetailsSection icon="private">
      <DetailsRow label={t('Permissions')} isHeading />
      <Text style={[typography.body2, styles.text, { color: colors.quiet }]}>
        {t('Adjust what you would like people with the board link to be able to change')}
      </Text>
      <PaperPublicVoting {...section} />
      <PaperComments {...section} />
      <PaperBranches {...section} />
    </DetailsSection>
  )
}

const PaperPublicVoting = (section: SectionProps) => (
  <PublicPermission {...section} name="vote" label="Voting on branches" />
)

const PaperComments = (section: SectionProps) => (
  <PublicPermission {...section} name="comment" label="Adding branch comments" />
)

const PaperBranches = (section: SectionProps) => (
  <PublicPermission {...section} name="addBranch" label="Adding branches" />
)

interface PublicPermissionProps extends SectionProps {
  name: 'vote' | 'comment' | 'addBranch'
  label: TextKey
}

function PublicPermission({ paper, navigation, name, label }: PublicPermissionProps) {
  const { t } = useTranslation()
  const entityManager = useEntityManager()
  const change = (isAllowed: boolean) => {
    // Every member can open this page; the service would refuse what they may not change.
    if (!mayEditMap(paper, 'update', { entityManager, navigation, t })) return
    paper.setPublicPermission(entityManager, name, isAllowed)
  }
  return <SwitchRow label={t(label)} isOn={paper.getPublicPermission(name)} onChange={change} />
}

const styles = StyleSheet.create({ text: { paddingBottom: space.part } })
