import { useCallback, useMemo, useSyncExternalStore } from 'react'
import type { ProjectBoardItemModel } from '../../../models/whiteboards/ProjectBoardItemModel'
import { useEntityManager } from '../../../ui/base/useEntityManager'
import { PictureAddress, type PictureFile } from './PictureAddress'

/** Where a file of an item can be seen, as soon as that is known. */
export function useDownloadUrlLoader(
  item: ProjectBoardItemModel,
  attachment: PictureFile | undefined,
): [url: string | null] {
  const entityManager = useEntityManager()
  const { _id, type, url } = attachment ?? {}
  const address = useMemo(() => {
    const file = _id !== undefined && type !== undefined ? { _id, type, url } : undefined
    return new PictureAddress(entityManager, item, file)
  }, [entityManager, item, _id, type, url])
  const subscribe = useCallback(
    (update: () => void) => {
      address.on('change', update)
      address.open()
      return () => {
        address.off('change', update)
        address.close()
      }
    },
    [address],
  )
  return [useSyncExternalStore(subscribe, () => address.url)]
}
