import { StyleSheet, Text } from 'react-native'
import type { TextKey } from '../../../i18n/tables'
import { useTranslation } from '../../../i18n/useTranslation'
import { useEntityManager } from '../../../ui/base/useEntityManager'
import { DetailsRow } from '../../../ui/documents/details/DetailsRow'
import { DetailsSection } from '../../../ui/documents/details/DetailsSection'
import { SwitchRow } from '../../../ui/documents/details/SwitchRow'
import { space } from '../../../ui/kit/tokens'
import { typography } from '../../../ui/kit/typography'
import { useTheme } from '../../../ui/kit/useTheme'
import { mayEditMap } from '../../../ui/rights/mapRights'
import type { SectionProps } from './sectionProps'

/** What those who come by the link may do on the map. */
export function PaperPublicPermissions(section: SectionProps) {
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
