import { createContext, use } from 'react'
import { carryIntoOverlays } from '../kit/layers/carriedContexts'
import type { UploadManager } from './UploadManager'

export { eventTypes as UploadEventTypes, uploadTypes as UploadTypes } from './uploadTypes'

/** Holds the upload queue of the signed-in user. */
export const UploadManagerContext = createContext<UploadManager | undefined>(undefined)
carryIntoOverlays(UploadManagerContext)

export const useUploadManager = (): UploadManager | undefined => use(UploadManagerContext)
