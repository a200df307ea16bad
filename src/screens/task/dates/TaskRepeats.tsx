import { useTranslation } from '../../../i18n/useTranslation'
import { TaskModel } from '../../../models/tasks/TaskModel'
import { updateRepeats } from '../../../models/tasks/taskDateUpdates'
import { useEntityManager } from '../../../ui/base/useEntityManager'
import { useTaskValue } from '../../../ui/base/useTaskValue'
import { useOpenWhile } from '../../../ui/kit/layers/useOpenWhile'
import { useTaskRight } from '../../../ui/rights/useTaskRight'
import type { SectionProps } from '../info/sectionProps'
import { LinkLine } from './LinkLine'
import { RepeatsModal } from './RepeatsModal'

/** How often the task comes back. Stands only under a due date, and its dialog goes with that. */
export function TaskRepeats(section: SectionProps) {
  const { task } = section
  const { t } = useTranslation()
  const entityManager = useEntityManager()
  const right = useTaskRight(section, 'update/dueAt')
  const rule = useTaskValue(task, 'repeats')
  const [isOpen, setIsOpen] = useOpenWhile(right.isGranted)
  return (
    <>
      <LinkLine
        text={(rule && TaskModel.GetRecursionText(rule, t)) || t('Add Repeat')}
        onPress={() => right.ask() && setIsOpen(true)}
      />
      {isOpen && (
        <RepeatsModal
          rule={rule}
          onClose={() => setIsOpen(false)}
          onSaveChanges={(repeats) => {
            if (!right.ask()) return
            updateRepeats(task, { repeats, entityManager })
            setIsOpen(false)
          }}
        />
      )}
    </>
  )
}
