import { useEffect, useState } from 'react'
import { View } from 'react-native'
import { ProgressBar } from '../../ui/kit/ProgressBar'
import { BKTopBar } from '../../ui/topbar/BKTopBar'

/** Most screens are there before anybody could see that they were missing. */
const LATE = 500

/** Stands for a screen whose code a browser is still fetching, and leads back from it. */
export function OpeningScreen() {
  const [isLate, setIsLate] = useState(false)
  useEffect(() => {
    const timer = setTimeout(() => setIsLate(true), LATE)
    return () => clearTimeout(timer)
  }, [])
  return (
    isLate && (
      <View>
        <BKTopBar label="" leftAction="BACK" />
        <ProgressBar />
      </View>
    )
  )
}
