import { useCallback, useEffect, useState } from 'react'
import { useEntityManager } from '../../../ui/base/useEntityManager'
import { useIsOpen } from '../../../ui/modals/useIsOpen'
import { type Notebook, readNotebooks, tellNotebooksMissing } from './notebookAnswers'

interface HeldNotebooks {
  /** Null after a failure, until the user tries again. */
  notebooks: readonly Notebook[] | null
  /** Its id. None while the account has no default and the user hasn't chosen. */
  chosen: string | null
}

const NONE: HeldNotebooks = { notebooks: [], chosen: null }

/** A choice outlives a new list that still has it. */
const choose = (notebooks: readonly Notebook[], chosen: string | null): HeldNotebooks => ({
  notebooks,
  chosen:
    (notebooks.find(({ guid }) => guid === chosen) ?? notebooks.find(({ isDefault }) => isDefault))
      ?.guid ?? null,
})

/** The notebooks that a task can go to, fetched as soon as the account lets us. */
export function useNotebooks(isAuthorized: boolean, setIsLoading: (isLoading: boolean) => void) {
  const entityManager = useEntityManager()
  const [held, setHeld] = useState(NONE)
  const isShown = useIsOpen()
  const load = useCallback(() => {
    setIsLoading(true)
    entityManager.getEvernote().getNotebooks((response) => {
      if (!isShown.current) return
      const notebooks = readNotebooks(response)
      setHeld(({ chosen }) =>
        notebooks ? choose(notebooks, chosen) : { notebooks: null, chosen: null },
      )
      setIsLoading(false)
      if (!notebooks) tellNotebooksMissing()
    })
  }, [entityManager, isShown, setIsLoading])
  useEffect(() => {
    if (isAuthorized) load()
  }, [isAuthorized, load])
  const setChosen = (chosen: string) => setHeld((now) => ({ ...now, chosen }))
  return { ...held, setChosen, load }
}
