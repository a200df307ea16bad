import { demoId } from './Demo'

/** Tasks are named by their board and their own name inside the demo data. */
export const taskId = (board: string, name: string): string => demoId(`task ${board} ${name}`)
