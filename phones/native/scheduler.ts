import { globals, later, now } from './engine'

/** Work, or what is left of it. */
type Work = (isLate: boolean) => unknown

interface Task {
  work: Work | null
}

function run(task: Task): void {
  let { work } = task
  task.work = null
  while (typeof work === 'function') work = work(false) as Work | null
}

const PRIORITIES = ['Immediate', 'UserBlocking', 'Normal', 'Low', 'Idle']

/** Decides when React works. Here its tasks take turns, whatever their priority. */
export function installScheduler(): void {
  const priorities = PRIORITIES.map((name, at) => [`unstable_${name}Priority`, at + 1])
  globals.nativeRuntimeScheduler = {
    ...Object.fromEntries(priorities),
    unstable_scheduleCallback(_priority: number, work: Work): Task {
      const task = { work }
      later(() => run(task))
      return task
    },
    unstable_cancelCallback(task: Task) {
      task.work = null
    },
    unstable_shouldYield: () => false,
    unstable_requestPaint() {},
    unstable_getCurrentPriorityLevel: () => 3,
    unstable_now: now,
  }
}
