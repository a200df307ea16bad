import { useTranslation } from '../../../i18n/useTranslation'
import { DocumentModel } from '../../../models/documents/DocumentModel'
import { useEntityManager } from '../../base/useEntityManager'
import { hasDocumentRight, mayEditDocument } from '../../rights/documentRights'
import { DetailsRow } from './DetailsRow'
import { DetailsSection, type SectionSurroundings } from './DetailsSection'
import { SettingPicker } from './SettingPicker'

const {
  DefaultPermissionGroupDeleteEntities: DeleteEntities,
  DefaultPermissionGroupAddMembers: AddMembers,
} = DocumentModel

interface DocumentPermissionsProps extends SectionSurroundings {
  document: DocumentModel
  /** Ask who may delete what others have made, and who may invite others. */
  deletingLabel: string
  invitingLabel: string
}

/** What the members of the "Default" group may do beyond what is everybody's. */
export function DocumentPermissions({
  document,
  navigation,
  deletingLabel,
  invitingLabel,
}: DocumentPermissionsProps) {
  const { t } = useTranslation()
  const entityManager = useEntityManager()
  const bind = (
    name: 'defaultPermissionGroupDeleteEntities' | 'defaultPermissionGroupAddMembers',
  ) => {
    const right = `update/${name}` as const
    const ask = () => mayEditDocument(document, right, { entityManager, navigation, t })
    return {
      selectedValue: document.get(name) as string,
      enabled: hasDocumentRight(document, right),
      onDisabledPress: ask,
      onValueChange: (value: string) => {
        if (ask()) document.updateProperty(entityManager, name, value)
      },
    }
  }
  return (
    <DetailsSection icon="private">
      <DetailsRow label={t('Permissions')} isHeading />
      <SettingPicker
        label={deletingLabel}
        items={Object.values(DeleteEntities).map((value) => ({
          value,
          label: DocumentModel.GetDefaultPermissionGroupDeleteEntityLabel(value, t),
        }))}
        {...bind('defaultPermissionGroupDeleteEntities')}
      />
      <SettingPicker
        label={invitingLabel}
        items={Object.values(AddMembers).map((value) => ({
          value,
          label: DocumentModel.GetDefaultPermissionGroupAddMemberLabel(value, t),
        }))}
        {...bind('defaultPermissionGroupAddMembers')}
      />
    </DetailsSection>
  )
}
