import { type ComponentProps, useContext } from 'react'
import { Text } from 'react-native'
import branchesAnimation from '../../../../assets/animations/mindMaps/branches.json'
import centralIdeaAnimation from '../../../../assets/animations/mindMaps/centralIdea.json'
import growAnimation from '../../../../assets/animations/mindMaps/grow.json'
import selectAnimation from '../../../../assets/animations/mindMaps/select.json'
import shareAnimation from '../../../../assets/animations/mindMaps/share.json'
import introAnimation from '../../../../assets/animations/mindMaps/speed.json'
import { getEntityRoute } from '../../../app/routes/entityRoutes'
import { Trans } from '../../../i18n/Trans'
import { useTranslation } from '../../../i18n/useTranslation'
import { FontIcon } from '../../../ui/icons/FontIcon'
import { getNavigation } from '../../../ui/kit/screen/navigation'
import { FirstGuide } from '../../../ui/onboarding/FirstGuide'
import { OnboardingContext } from '../../../ui/onboarding/OnboardingContext'
import { SpaceGuide, type SpaceGuideOptions } from '../../../ui/onboarding/SpaceGuide'

const SEEN_MINDMAP_ONBOARDING_KEY = 'ANDROID_ONBOARDING_MINDMAP'

export const useHasSeenGuide = (): boolean =>
  useContext(OnboardingContext).seenInfoMessages.includes(SEEN_MINDMAP_ONBOARDING_KEY)

export const MapGuide = ({ paperId }: { paperId: string }) => (
  <FirstGuide seenKey={SEEN_MINDMAP_ONBOARDING_KEY} step="GUIDE_STEP_MINDMAP">
    {(onDismiss) => <MindMapOnboarding paperId={paperId} onDismiss={onDismiss} />}
  </FirstGuide>
)

interface MindMapOnboardingProps extends SpaceGuideOptions {
  /** The map that it was opened on, to which others can then be invited. */
  paperId?: string
}

/** How each page is counted. */
const EVENTS = [
  'OB view [mindmap intro]',
  'OB view [mindmap central idea]',
  'OB view [mindmap add branches]',
  'OB view [mindmap grow map]',
  'OB view [mindmap bulk edit]',
  'OB view [mindmap finished]',
]

/** The guide to mind maps. */
export function MindMapOnboarding({ fullScreen, ...options }: MindMapOnboardingProps) {
  return <SpaceGuide fullScreen={fullScreen} pages={usePages(options)} events={EVENTS} />
}

function usePages({
  noSkip = false,
  paperId,
  onDismiss,
}: MindMapOnboardingProps): ComponentProps<typeof SpaceGuide>['pages'] {
  const { t } = useTranslation()
  const finish = () => onDismiss?.()
  const invite = () => {
    if (paperId) getNavigation()?.navigate(getEntityRoute('PaperSettings', paperId))
    finish()
  }
  return [
    {
      dotColour: '#d0d0d0',
      animationSource: introAnimation,
      title: t("Let's Make a Mind Map"),
      text: t(
        'Bring your ideas to life, collaborate with\nothers and develop thoughts into tasks.',
      ),
      swipeText: t('Swipe left to start guide.'),
      showDismissButton: !noSkip,
      onPressDismissButton: onDismiss,
    },
    {
      dotColour: '#63cbfc',
      animationSource: centralIdeaAnimation,
      title: t('Start with a Central Idea'),
      text: t("Firstly, create a central idea that's the\nfocus or theme of your Mind Map."),
    },
    {
      dotColour: '#6fbf41',
      animationSource: branchesAnimation,
      title: t('Add to your Central Idea'),
      text: t(
        'Then simply tap your central idea to begin\nadding your branches and details such as\ntasks, comments, styles, files and more.',
      ),
    },
    {
      dotColour: '#feb748',
      animationSource: growAnimation,
      title: t('Grow your Map'),
      text: t('Return to your Mind Map and tap a\nbranch to add child branches or details.'),
    },
    {
      dotColour: '#f55865',
      animationSource: selectAnimation,
      title: t('Bulk edit your branches'),
      text: <BulkEditing />,
    },
    {
      dotColour: '#ba98f4',
      animationSource: shareAnimation,
      title: t("That's Mind Maps"),
      text: t(
        'Why not collaborate with friends, family or\nco-workers in real-time to share your ideas\nand get organized. Simply tap  ⋮  and\n"Invite" to share anytime.',
      ),
      showInviteButton: paperId !== undefined,
      onPressInviteButton: invite,
      onPressLaterButton: finish,
      showOkButton: paperId === undefined,
      onPressOkButton: finish,
    },
  ]
}

const BulkEditing = () => (
  <Text>
    <Trans>
      {'Save time and effort by editing branches\ntogether. Simply press '}
      <FontIcon name="checkbox_ticked" size={16} />
      {
        ' Multi-Select\nthen tap branches to include them.\nChoose from options such as; Add Tasks,\nCategorize, Edit Style and more.'
      }
    </Trans>
  </Text>
)
