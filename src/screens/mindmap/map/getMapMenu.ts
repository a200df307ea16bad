import { getEntityRoute } from '../../../app/routes/entityRoutes'
import type { PaperModel } from '../../../models/maps/PaperModel'
import { isVisitorOf } from '../../../ui/rights/documentRights'
import { hasMapRight } from '../../../ui/rights/mapRights'
import type { Surroundings } from '../../../ui/rights/taskRights'
import type { BKTopBarProps } from '../../../ui/topbar/BKTopBar'
import { type MenuEntry, toMenuAction } from '../../../ui/topbar/menuEntry'
import { copyMapLink, createTemplate } from '../settings/mapActions'

interface MenuInput {
  cleanUp: () => void
  deleteMap: () => void
  chooseLanguage: () => void
}

/** What can be done with a map, by who looks at it. */
export function getMapMenu(
  paper: PaperModel,
  surroundings: Surroundings,
  { cleanUp, deleteMap, chooseLanguage }: MenuInput,
): BKTopBarProps['rightActions'] {
  const { t, entityManager, navigation } = surroundings
  const isVisitor = isVisitorOf(paper, surroundings.entityManager)
  const isAnonymous = entityManager.user?.isAnonUser() === true
  const open = (route: 'PaperSettings' | 'PaperIdeaBank' | 'PaperShare') => () =>
    navigation.navigate(getEntityRoute(route, paper.id))
  const entries: (MenuEntry | false)[] = [
    !isVisitor && {
      key: 'settings',
      label: t('Mind Map Settings'),
      icon: 'settings',
      onPress: open('PaperSettings'),
    },
    !isVisitor && {
      key: 'ideas',
      label: t('Idea Bank'),
      icon: 'idea_bank',
      onPress: open('PaperIdeaBank'),
    },
    !isVisitor && {
      key: 'copy-link',
      label: paper.isTypeTemplate() ? t('Copy template link') : t('Copy Mind Map link'),
      icon: 'editor_options_copy',
      onPress: () => copyMapLink(paper, surroundings),
    },
    paper.isOrganicTheme() &&
      !isVisitor && {
        key: 'clean-up',
        label: t('Clean Up'),
        icon: 'cleanup',
        isRefused: !paper.checkPermission('paper/update/layoutType'),
        onPress: cleanUp,
      },
    paper.isTypeNormal() &&
      !isVisitor && {
        key: 'create-template',
        label: t('Create Template from Mind Map'),
        icon: 'template',
        onPress: () => createTemplate(paper, surroundings),
      },
    hasMapRight(paper, 'update/visibility') && {
      key: 'share',
      label: t('Public Sharing'),
      icon: 'share',
      onPress: open('PaperShare'),
    },
    hasMapRight(paper, 'update/deleted') && {
      key: 'delete',
      label: paper.isTypeTemplate() ? t('Delete template') : t('Delete Mind Map'),
      icon: 'delete',
      color: '#e96451',
      onPress: deleteMap,
    },
    isAnonymous && {
      key: 'language',
      label: t('Change language'),
      onPress: chooseLanguage,
    },
  ]
  return [
    !isVisitor && 'CHAT',
    !isAnonymous && 'NOTIFICATIONS',
    ...entries.filter((entry) => entry !== false).map(toMenuAction),
  ]
}
