import { i18n } from '../../i18n/i18n'
import { TaskClient } from '../../models/testing/TaskClient'
import { RootNavigator } from '../../shell/navigation/RootNavigator'
import { createFromTemplate } from './boardActions'

test('what begins with a template is a task board, also where a form for a template is still open', () => {
  const permissions = { project: { value: 'YES' } }
  const client = new TaskClient({ PROJECT: { plan: { type: 'TEMPLATE', permissions } } })
  const { entityManager } = client
  const navigation = new RootNavigator()
  navigation.navigate({ routeName: 'NewProject', params: { projectType: 'TEMPLATE' } })
  navigation.navigate({ routeName: 'Project', params: { projectId: 'plan' } })
  createFromTemplate(client.get('PROJECT', 'plan'), { entityManager, navigation, t: i18n.t })
  const params = { projectType: 'NORMAL', fromProjectId: 'plan' }
  expect(navigation.routes.at(-1)).toMatchObject({ name: 'NewProject', params })
})
