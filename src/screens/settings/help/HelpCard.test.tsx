import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { View } from 'react-native'
import { Tracking } from '../../../entities/Tracking'
import { openedUrls } from '../../../platform/openUrl/index.node'
import { HelpCard } from './HelpCard'
import { helpCards } from './helpCards'

jest.mock('../../../ui/animation/VectorAnimation', () => ({ VectorAnimation: () => null }))

test('on Android the planner has a video, which counts once it is open', async () => {
  const track = jest.spyOn(Tracking, 'track')
  render(
    <View>
      {helpCards.map((content) => (
        <HelpCard key={content.guide} content={content} isPlaying onPressStart={() => {}} />
      ))}
    </View>,
  )
  fireEvent.press(screen.getByRole('link', { name: 'Watch video' }))
  expect(track).not.toHaveBeenCalled()
  await act(async () => {})
  expect(openedUrls).toEqual([expect.stringMatching(/\/jump\/watch_my_planner_video$/)])
  expect(track).toHaveBeenCalledWith('video [feature all task my planner]', {
    location: 'help and support',
  })
})
