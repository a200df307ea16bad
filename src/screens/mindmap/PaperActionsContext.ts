import { createContext } from 'react'
import type { PaperActions } from '../../layout/engine/PaperActions'

/** What the screens of the mind map share that the views stand in: its clipboard and its selection. */
export const PaperActionsContext = createContext<PaperActions | null>(null)
