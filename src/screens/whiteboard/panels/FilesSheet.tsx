import { View } from 'react-native'
import { useTranslation } from '../../../i18n/useTranslation'
import type { AttachmentRecord } from '../../../models/attributeTypes'
import { getShownFileName } from '../../../models/files/AttachmentFileUtils'
import type { ProjectBoardItemModel } from '../../../models/whiteboards/ProjectBoardItemModel'
import { useEntityManager } from '../../../ui/base/useEntityManager'
import { useForceRender } from '../../../ui/base/useForceRender'
import { useOpenAttachment } from '../../../ui/files/useOpenAttachment'
import { ListItem } from '../../../ui/kit/ListItem'
import { useSinglePress } from '../../../ui/kit/press/useSinglePress'
import { getNavigation } from '../../../ui/kit/screen/navigation'
import { space } from '../../../ui/kit/tokens'
import { PanelSheet } from './PanelSheet'

interface FilesSheetProps {
  /** Null while no file is looked for. */
  item: ProjectBoardItemModel | null
  onClose: () => void
}

/** Files that were picked together share one item, which shows only the first. Here each can be opened. */
export function FilesSheet({ item, onClose }: FilesSheetProps) {
  const { t } = useTranslation()
  return (
    <PanelSheet label={t('Files')} isScrollable isOpen={item !== null} onClose={onClose}>
      {item && <Files item={item} />}
    </PanelSheet>
  )
}

function Files({ item }: { item: ProjectBoardItemModel }) {
  useForceRender(item, 'change:attachments')
  return (
    <View style={{ paddingBottom: space.edge }}>
      {item.getAttachments().map((file) => (
        <FileRow key={file._id} item={item} file={file} />
      ))}
    </View>
  )
}

function FileRow({ item, file }: { item: ProjectBoardItemModel; file: AttachmentRecord }) {
  const { t } = useTranslation()
  const entityManager = useEntityManager()
  const surroundings = { entityManager, t, navigation: getNavigation() }
  const { isOpening, open } = useOpenAttachment(item, file._id, surroundings)
  const press = useSinglePress(open)
  return (
    <ListItem
      icon="file-document"
      title={getShownFileName(file.filename) || t('Attachment')}
      isBusy={isOpening}
      onPress={press}
    />
  )
}
