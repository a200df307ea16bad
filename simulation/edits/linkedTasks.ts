import { pickBranch } from './branches'
import { type Edit, pickDocument, pickEntity, pickName } from './Edit'
import { pickTask } from './tasks'

/** Makes a task of a branch, or takes one off it. */
export const makeTaskOfBranch: Edit = (moment) => {
  const { client, store, userId, chance } = moment
  const branch = pickBranch(moment)
  const projectId = pickDocument(moment, 'PROJECT')
  if (!branch || !projectId) return
  const [linked] = branch.getLinkedTaskIds()
  if (linked && chance.happens(0.3)) {
    branch.removeTask(store, linked)
    return
  }
  const groupId = pickEntity(moment, 'GROUP', { projectId })?.id ?? null
  const choices = { name: pickName(moment), projectId, groupId, assignmentUserId: userId }
  client.app.createTaskForBranch(branch, { ...choices, zone: 'NOW' }, store)
}

export const linkTaskToBranch: Edit = (moment) => {
  const branch = pickBranch(moment)
  const task = pickTask(moment)
  if (task) branch?.addTask(moment.store, task.id)
}
