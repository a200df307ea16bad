import { StyleSheet, Text } from 'react-native'
import { AppConfig } from '../../../app/appConfig'
import { useTranslation } from '../../../i18n/useTranslation'
import { copyText } from '../../../platform/clipboard'
import { hasBoardRight, mayEditBoard } from '../../../ui/base/boardRights'
import { useEntityManager } from '../../../ui/base/useEntityManager'
import { Button } from '../../../ui/kit/Button'
import { Switch } from '../../../ui/kit/Switch'
import { Touchable } from '../../../ui/kit/Touchable'
import { space } from '../../../ui/kit/tokens'
import { typography } from '../../../ui/kit/typography'
import { useTheme } from '../../../ui/kit/useTheme'
import { Toast } from '../../../ui/widgets/Toast'
import { DetailsRow } from './DetailsRow'
import { DetailsSection, type SectionProps } from './DetailsSection'

/** Opens a template to everybody who has its link. */
export function ProjectTemplateShare({ project, navigation }: SectionProps) {
  const { t } = useTranslation()
  const entityManager = useEntityManager()
  const share = (isPublic: boolean) => {
    const isOwner = project.get('ownerUserId') === entityManager.user?.id
    const hasPermission = isOwner || hasBoardRight(project, 'update/visibility')
    const surroundings = { entityManager, navigation, t }
    if (!mayEditBoard(project, 'update/visibility', surroundings, { hasPermission })) return
    project.setVisibility(entityManager, isPublic ? 'PUBLIC' : 'PRIVATE')
  }
  const label = t('Enable public sharing')
  return (
    <DetailsSection icon="share">
      <DetailsRow label={label}>
        <Switch label={label} isOn={project.isPublic()} onChange={share} />
      </DetailsRow>
      {project.isPublic() && <TemplateLink projectId={project.id} />}
    </DetailsSection>
  )
}

function TemplateLink({ projectId }: { projectId: string }) {
  const { t } = useTranslation()
  const { colors } = useTheme()
  const link = `${AppConfig.services.share.url}/projects/${projectId}`
  const copy = async () => {
    await copyText(link)
    Toast.show(t('Link copied to clipboard!'))
  }
  return (
    <>
      <DetailsRow label={t('Link')} isHeading />
      <Text style={[typography.body2, { color: colors.quiet }]}>
        {t(
          'Share this link with colleagues or friends to allow them to gain instant access to this template.',
        )}
      </Text>
      <Touchable onPress={copy} style={styles.link}>
        <Text numberOfLines={1} style={[typography.body2, { color: colors.primaryVariant }]}>
          {link}
        </Text>
      </Touchable>
      <Button label={t('Copy link')} onPress={copy} style={styles.button} />
    </>
  )
}

const styles = StyleSheet.create({
  link: { minHeight: 44, justifyContent: 'center' },
  button: { alignSelf: 'flex-start', marginStart: -space.edge },
})
