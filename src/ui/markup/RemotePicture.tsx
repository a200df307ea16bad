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
import { MaterialIcon } from '../kit/MaterialIcon'
import { usePictureLoad } from '../kit/usePictureLoad'
import { SvgPicture } from './SvgPicture'

type RemotePictureProps = {
  uri: string
  /** Of a photo; drawings keep their own look. */
  style?: StyleProp<ImageStyle>
  spinnerColor?: string
}

/** A picture from elsewhere that fills its surroundings, with a spinner until it is there, or an icon. */
export function RemotePicture({ uri, style, spinnerColor }: RemotePictureProps) {
  const [loadedUri, setLoadedUri] = useState('')
  const { attempt, hasFailed, onError } = usePictureLoad(uri)
  if (isSVG(uri)) return <SvgPicture key={attempt} uri={uri} onError={onError} />
  return (
    <View style={styles.area}>
      {loadedUri !== uri && (
        <View style={[StyleSheet.absoluteFill, styles.middle]}>
          {hasFailed ? (
            <MaterialIcon name="image" color={spinnerColor} />
          ) : (
            <ActivityIndicator size="small" color={spinnerColor} />
          )}
        </View>
      )}
      <Image
        key={attempt}
        source={{ uri }}
        resizeMode="cover"
        onLoad={() => setLoadedUri(uri)}
        onError={onError}
        style={[StyleSheet.absoluteFill, style]}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  area: { width: '100%', height: '100%' },
  middle: { alignItems: 'center', justifyContent: 'center' },
})
