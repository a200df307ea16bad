import { fireEvent, render, screen, within } from '@testing-library/react-native'
import { useState } from 'react'
import { appInstance } from '../../../app/appInstance'
import type { ProjectModel } from '../../../models/boards/ProjectModel'
import { TaskClient } from '../../../models/testing/TaskClient'
import { KitProvider } from '../../../ui/kit/KitProvider'
import { MemberPicker } from './MemberPicker'

function Picker({ project }: { project: ProjectModel }) {
  const [chosen, choose] = useState('all')
  return <MemberPicker label="for" project={project} selectedValue={chosen} onChange={choose} />
}

test('who has joined the board meanwhile can be chosen, and is named then', () => {
  const client = new TaskClient({
    USER: { me: { fullname: 'Mia' }, eve: { fullname: 'Eve' } },
    PROJECT: { board: { members: [{ _id: 'm1', userId: 'me' }] } },
  })
  appInstance.controller = { entityManager: client.entityManager } as never
  const project = client.get('PROJECT', 'board')
  render(
    <KitProvider>
      <Picker project={project} />
    </KitProvider>,
  )
  project.set('members', [...project.get('members'), { _id: 'm2', userId: 'eve' }] as never)
  fireEvent.press(screen.getByRole('combobox'))
  fireEvent.press(screen.getByRole('option', { name: 'Eve' }))
  within(screen.getByRole('combobox')).getByText('Eve')
})
