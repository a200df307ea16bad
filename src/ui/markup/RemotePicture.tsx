import { useState } from 'react'
import {
  ActivityIndicator,
  Image,
  type ImageStyle,
  type StyleProp,
  StyleSheet,
  View,
} from 'react-native'
import { isSVG } from '../../text/isSVG'
import { useAttempt } from '../kit/useAttempt'
import { SvgPicture } from './SvgPicture'

type RemotePictureProps = {
  uri: string
  /** Of a photo; drawings keep their own look. */
  style?: StyleProp<ImageStyle>
  spinnerColor?: string
}

/** A picture from elsewhere that fills its surroundings, with a spinner until it is there. */
export function RemotePicture({ uri, style, spinnerColor }: RemotePictureProps) {
  const [loadedUri, setLoadedUri] = useState('')
  const [attempt, onError] = useAttempt()
  if (isSVG(uri)) return <SvgPicture key={attempt} uri={uri} onError={onError} />
  return (
    <View style={styles.area}>
      {loadedUri !== uri && (
        <ActivityIndicator size="small" color={spinnerColor} style={StyleSheet.absoluteFill} />
      )}
      <Image
        key={attempt}
        source={{ uri }}
        resizeMode="cover"
        onLoadEnd={() => setLoadedUri(uri)}
        onError={onError}
        style={[StyleSheet.absoluteFill, style]}
      />
    </View>
  )
}

const styles = StyleSheet.create({ area: { width: '100%', height: '100%' } })
