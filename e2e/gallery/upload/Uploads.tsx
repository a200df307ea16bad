/*
 * Lets a tester pick files and follow each upload with its progress, retry and cancel. The outer
 * component creates the manager and provides it by context; the list queues files with it and
 * redraws from the progress events it sends back. No upload state is computed here: rows show what
 * the manager last told.
 */
import { type ChangeEvent, useEffect, useState } from 'react'
import { View } from 'react-native'
import { EventBus } from '../../../src/basics/eventBus'
import { useTranslation } from '../../../src/i18n/useTranslation'
import { logOut } from '../../../src/shell/sidebar/logOut'
import { Button } from '../../../src/ui/kit/Button'
import { ListItem } from '../../../src/ui/kit/ListItem'
import { ProgressBar } from '../../../src/ui/kit/ProgressBar'
import type { AttachmentDetails } from '../../../src/ui/upload/types'
import {
  UploadEventTypes,
  UploadManagerContext,
  UploadTypes,
  useUploadManager,
} from '../../../src/ui/upload/UploadManagerContext'
import { createManager } from './createManager'

const ENTITY = { entityId: 'board-item', entityType: 'PROJECT_BOARD_ITEM' }

/** `?service=PORT` names a running service; without one every file fails. */
export function Uploads() {
  // Created once per mount, so the queue survives redraws. A changed query takes effect after a
  // reload.
  const [manager] = useState(() =>
    createManager(new URLSearchParams(window.location.search).get('service') ?? '0'),
  )
  useEffect(() => {
    // Kept in a constant because off has to get the same function as on.
    const end = () => manager.destroy()
    EventBus.on('auth/logout', end)
    return () => {
      EventBus.off('auth/logout', end)
    }
  }, [manager])
  return (
    <UploadManagerContext value={manager}>
      <FileList />
    </UploadManagerContext>
  )
}

function FileList() {
  const { t } = useTranslation()
  const manager = useUploadManager()
  const [uploads, setUploads] = useState<AttachmentDetails[]>([])
  useEffect(
    () =>
      manager?.addListener(UploadTypes.UPLOAD, ENTITY.entityId, UploadEventTypes.PROGRESS, (told) =>
        setUploads(told.uploads),
      ),
    [manager],
  )
  const add = ({ target }: ChangeEvent<HTMLInputElement>) => {
    // Each chosen file becomes an upload of its own; files may be null, which then counts as no
    // choice.
    for (const file of target.files ?? []) manager?.queueAttachmentUpload({ ...ENTITY, file })
  }
  return (
    <View style={{ padding: 16, gap: 8 }}>
      <input type="file" multiple aria-label="Files" onChange={add} />
      {uploads.map((upload) => (
        <FileRow key={upload._id} upload={upload} />
      ))}
      <Button label="Logout" onPress={() => logOut(t, manager)} />
    </View>
  )
}

function FileRow({ upload }: { upload: AttachmentDetails }) {
  const manager = useUploadManager()
  const { _id, filename, _details } = upload
  const { status, percentComplete, loadedSize, totalSize } = _details
  const retry = () => {
    // The record is fetched before anything is cancelled, because the retry needs it. The old
    // upload is cancelled last, even if no record was found.
    const record = manager?.getUpload(_id)
    if (record) manager?.retryUpload(record)
    manager?.cancelUpload(_id)
  }
  // Just FAILED offers a retry; every other status shows the cancel button. The bar takes a
  // fraction, so 45 percent becomes 0.45.
  return (
    <View role="listitem" aria-label={filename}>
      <ListItem
        title={filename}
        text={`${status} ${percentComplete}%, ${loadedSize} of ${totalSize}`}
        right={
          status === 'FAILED' ? (
            <Button label="Retry" onPress={retry} />
          ) : (
            <Button label="Cancel" onPress={() => manager?.cancelUpload(_id)} />
          )
        }
      />
      <ProgressBar value={percentComplete / 100} label={filename} />
    </View>
  )
}
