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
import { SvgPicture } from './SvgPicture'

export type RemotePictureProps = {
  uri: string
  /** Of a photo; drawings keep their own look. */
  style?: StyleProp<ImageStyle>
}

/** A picture from elsewhere that fills its surroundings, with a spinner until it is there. */
export function RemotePicture({ uri, style }: RemotePictureProps) {
  const [loadedUri, setLoadedUri] = useState('')
  if (isSVG(uri)) return <SvgPicture uri={uri} />
  return (
    <View style={styles.area}>
      {loadedUri !== uri && <ActivityIndicator size="small" style={StyleSheet.absoluteFill} />}
      <Image
        source={{ uri }}
        resizeMode="cover"
        onLoadEnd={() => setLoadedUri(uri)}
        style={[StyleSheet.absoluteFill, style]}
      />
    </View>
  )
}

const styles = StyleSheet.create({ area: { width: '100%', height: '100%' } })
