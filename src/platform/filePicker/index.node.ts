import type { FilePickers, PhotoOptions, PickedDocument, PickedPhoto } from './types'

export * from './types'

type Pick = PickedDocument[] | PickedPhoto[] | Error

/** What a test's user does at each picker in turn. Without a plan they cancel. */
export const nextPicks: Pick[] = []

/** The pickers that were opened, with their settings, the newest last. */
export const openedPickers: [kind: keyof FilePickers, options?: PhotoOptions][] = []

async function pick<File>(kind: keyof FilePickers, options?: PhotoOptions): Promise<File[]> {
  openedPickers.push(options ? [kind, options] : [kind])
  const picked = nextPicks.shift() ?? []
  if (picked instanceof Error) throw picked
  return picked as File[]
}

export const filePickers: FilePickers = {
  pickDocuments: () => pick('pickDocuments'),
  takePhoto: (options) => pick('takePhoto', options),
  pickPhotos: (options) => pick('pickPhotos', options),
  cropPicture: (_address, options) => pick('cropPicture', options),
}
