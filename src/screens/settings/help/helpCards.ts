import chat from '../../../../assets/animations/help/chat.json'
import mindMap from '../../../../assets/animations/help/mindMap.json'
import workflow from '../../../../assets/animations/help/workflow.json'
import planner from '../../../../assets/animations/planner/intro.json'
import type { TextKey } from '../../../i18n/tables'
import type { AnimationSource } from '../../../ui/animation/types'

export type GuideName = 'mindmap' | 'action-zone' | 'people' | 'workflow'

export interface HelpCardContent {
  guide: GuideName
  title: TextKey
  description: TextKey
  animation: AnimationSource
}

export const helpCards: readonly HelpCardContent[] = [
  {
    guide: 'mindmap',
    title: 'Mind Maps',
    description:
      'Bring your ideas to life, collaborate with\nothers and develop thoughts into tasks.',
    animation: mindMap,
  },
  {
    guide: 'action-zone',
    title: 'My Planner',
    description: 'Drag & drop tasks in here to prioritize them for Now, Next and Soon. ',
    animation: planner,
  },
  {
    guide: 'people',
    title: 'Chat',
    description: 'Chat, view your contacts, plus send and receive tasks.',
    animation: chat,
  },
  {
    guide: 'workflow',
    title: 'Workflow',
    description:
      'A kanban-style workboard that allows you to view your Task Board in category lists.',
    animation: workflow,
  },
]
