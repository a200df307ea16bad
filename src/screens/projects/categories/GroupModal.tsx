import { useTranslation } from '../../../i18n/useTranslation'
import type { BaseModalProps } from '../../../ui/modals/BaseModal'
import { ModalLayer } from '../../../ui/modals/ModalLayer'
import { GroupForm, type GroupFormProps } from './GroupForm'

interface GroupModalProps
  extends Omit<GroupFormProps, 'onClose'>,
    Pick<BaseModalProps, 'modalProps' | 'withKeyboardShift'> {
  isVisible: boolean
  onCloseModal: () => void
}

const viewTypes = {
  ADD_GROUP_TO_PROJECT: 'ADD_GROUP_TO_PROJECT',
  EDIT_GROUP: 'EDIT_GROUP',
} as const

/** The form for a category of a task board. It takes what it begins with when it opens. */
export const GroupModal = Object.assign(
  ({ isVisible, onCloseModal, modalProps, withKeyboardShift, ...form }: GroupModalProps) => {
    const { t } = useTranslation()
    return (
      <ModalLayer
        isVisible={isVisible}
        onClose={onCloseModal}
        settings={modalProps}
        place="scrolling"
        withKeyboardShift={withKeyboardShift}
        label={t(form.viewType === 'EDIT_GROUP' ? 'Edit Category' : 'New Category')}
      >
        {isVisible && <GroupForm key={form.groupId} {...form} onClose={onCloseModal} />}
      </ModalLayer>
    )
  },
  { viewTypes },
)
