import type { ComponentProps } from 'react'
import workflowAnimation from '../../../../assets/animations/help/workflow.json'
import addTasksAnimation from '../../../../assets/animations/workflow/addTasks.json'
import categoriesAnimation from '../../../../assets/animations/workflow/categories.json'
import completeAnimation from '../../../../assets/animations/workflow/complete.json'
import detailAnimation from '../../../../assets/animations/workflow/detail.json'
import teamAnimation from '../../../../assets/animations/workflow/team.json'
import { useTranslation } from '../../../i18n/useTranslation'
import { SpaceGuide, type SpaceGuideOptions } from '../../../ui/onboarding/SpaceGuide'

/** How each page is counted. */
const EVENTS = [
  'OB view [workflow intro]',
  'OB view [workflow categorize tasks]',
  'OB view [workflow add tasks]',
  'OB view [workflow add detail]',
  'OB view [workflow complete task]',
  'OB view [workflow team]',
  'OB view [workflow finished]',
]

/** The guide to the columns of a task board. */
export function WorkflowOnboarding({ fullScreen, noSkip = false, onDismiss }: SpaceGuideOptions) {
  const pages = usePages(noSkip, onDismiss)
  return <SpaceGuide fullScreen={fullScreen} pages={pages} events={EVENTS} />
}

function usePages(
  noSkip: boolean,
  onDismiss: SpaceGuideOptions['onDismiss'],
): ComponentProps<typeof SpaceGuide>['pages'] {
  const { t } = useTranslation()
  return [
    {
      dotColour: '#d0d0d0',
      animationSource: workflowAnimation,
      title: t('Welcome to your Workflow'),
      text: t(
        'Add your tasks to Kanban-style columns\nto easily manage daily to-dos and projects.',
      ),
      swipeText: t('Swipe left to start guide.'),
      showDismissButton: !noSkip,
      onPressDismissButton: onDismiss,
    },
    {
      dotColour: '#4892ff',
      animationSource: categoriesAnimation,
      title: t('Categorize your tasks'),
      text: t('Tap on the + icon to create categories\nand group related tasks together.'),
    },
    {
      dotColour: '#6fbf41',
      animationSource: addTasksAnimation,
      title: t('Add your tasks'),
      text: t('Create tasks within a category\nby tapping on the + icon.'),
    },
    {
      dotColour: '#feb748',
      animationSource: detailAnimation,
      title: t('Add some detail'),
      text: t(
        'Tap on the task to update its progress,\nupload attachments, chat to others\nand much more.',
      ),
    },
    {
      dotColour: '#f55865',
      animationSource: completeAnimation,
      title: t('Finished a task?'),
      text: t('Tap the tick icon to mark\nit as complete.'),
    },
    {
      dotColour: '#ba98f4',
      animationSource: teamAnimation,
      title: t('For you and your team'),
      text: t(
        "Tap  ⋮  to invite others to Tovra.\nAssign team members to the tasks\nthat they're responsible for and achieve\ngreat things together.",
      ),
    },
    {
      dotColour: '#5de0da',
      animationSource: workflowAnimation,
      title: t("That's your Workflow"),
      text: t(
        "But there's more to discover in Tovra.\n Explore more workspaces within your app and\nfind the style that suits you best.",
      ),
      showOkButton: true,
      onPressOkButton: () => onDismiss?.(),
    },
  ]
}
