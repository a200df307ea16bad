import { type RefObject, useEffect } from 'react'
import type { View } from 'react-native'
import { toElement } from '../kit/focus/toElement'

/** Moves the focus between the options of a grid with the arrow keys. */
export function useArrowKeys(grid: RefObject<View | null>): void {
  useEffect(() => {
    const element = toElement(grid.current)
    const onKeyDown = (event: KeyboardEvent) => {
      const next = element && findNext(element, event.key)
      if (!next) return
      event.preventDefault()
      next.focus()
    }
    element?.addEventListener('keydown', onKeyDown)
    return () => element?.removeEventListener('keydown', onKeyDown)
  }, [grid])
}

const STEPS: Record<string, { along: number; down: number }> = {
  ArrowLeft: { along: -1, down: 0 },
  ArrowRight: { along: 1, down: 0 },
  ArrowUp: { along: 0, down: -1 },
  ArrowDown: { along: 0, down: 1 },
}

function findNext(grid: HTMLElement, key: string): HTMLElement | undefined {
  const step = STEPS[key]
  if (!step) return undefined
  const options = [...grid.querySelectorAll<HTMLElement>('[role="option"]')]
  const current = options.indexOf(document.activeElement as HTMLElement)
  if (current < 0) return options.find((option) => isBelowTop(option, grid))
  if (step.along) return options[current + step.along]
  return findInNextLine(options, current, step.down)
}

const isBelowTop = (option: HTMLElement, grid: HTMLElement): boolean =>
  option.getBoundingClientRect().top >= grid.getBoundingClientRect().top - 1

/** The one in the same column, or the last one of a shorter line. */
function findInNextLine(
  options: HTMLElement[],
  current: number,
  down: number,
): HTMLElement | undefined {
  const line = options[current]?.parentElement
  const column = line ? [...line.children].indexOf(options[current] as Element) : 0
  for (let index = current; options[index]; index += down) {
    const other = options[index]?.parentElement
    if (other && other !== line) {
      return (other.children[column] ?? other.lastElementChild) as HTMLElement
    }
  }
  return undefined
}
