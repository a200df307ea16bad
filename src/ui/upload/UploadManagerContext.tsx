import { createContext, use } from 'react'
import { carryIntoOverlays } from '../kit/carriedContexts'
import type { UploadManager } from './UploadManager'

/** Holds the upload queue of the signed-in user. */
export const UploadManagerContext = createContext<UploadManager | undefined>(undefined)
carryIntoOverlays(UploadManagerContext)

export const useUploadManager = (): UploadManager | undefined => use(UploadManagerContext)
