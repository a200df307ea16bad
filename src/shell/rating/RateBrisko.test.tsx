import { act, render } from '@testing-library/react-native'
import { Linking, Platform } from 'react-native'
import { device } from '../../platform/device'
import { rateApp } from '../sidebar/rateApp'
import { RateBrisko } from './RateBrisko'
import { requestRating } from './ratingRequest'

/** An iPhone whose app comes from TestFlight. */
jest.mock('expo-store-review', () => ({ isAvailableAsync: async () => false }))
jest.mock('../../platform/storeReview', () =>
  jest.requireActual('../../platform/storeReview/index.ts'),
)
jest.mock('../../platform/appStore', () => jest.requireActual('../../platform/appStore/index.ts'))

test('without a review sheet, an iPhone asks for no rating, and who wants to give one finds the store', async () => {
  jest.replaceProperty(Platform, 'OS', 'ios')
  jest.replaceProperty(device, 'systemName', 'ios')
  const open = jest.spyOn(Linking, 'openURL').mockResolvedValue(true)
  const { toJSON } = render(<RateBrisko />)
  await act(async () => requestRating(() => {}))
  expect(toJSON()).toBeNull()
  await rateApp()
  expect(open).toHaveBeenCalledTimes(1)
})
