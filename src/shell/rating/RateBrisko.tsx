import { useEffect, useState } from 'react'
import { EventBus } from '../../app/eventBus'
import { requestReview } from '../../platform/storeReview'
import { RateBriskoModal } from './RateBriskoModal'
import { takeRatingRequest } from './ratingRequest'

/** Waits until it is time to ask the user for a rating. */
export function RateBrisko() {
  const [isVisible, setIsVisible] = useState(false)
  useEffect(() => {
    // Where the system has a sheet for it, nothing of ours is shown.
    const show = async () => {
      if (takeRatingRequest()) setIsVisible(!(await requestReview()))
    }
    EventBus.on('rateBrisko:showPopup', show)
    void show()
    return () => {
      EventBus.off('rateBrisko:showPopup', show)
    }
  }, [])
  return (
    <RateBriskoModal
      isVisible={isVisible}
      onCloseModal={() => setIsVisible(false)}
      modalProps={{ onBackdropPress: () => {} }}
    />
  )
}
