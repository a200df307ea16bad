import { type ReactNode, useState } from 'react'
import { Image, StyleSheet } from 'react-native'
import { FadeInView } from '../kit/motion/fading'
import { usePictureLoad } from '../kit/usePictureLoad'

interface LatePictureProps {
  uri: string | null | undefined
  /** Tells whose picture it is until that is there, which may take long or for ever. */
  sign: ReactNode
}

/** A sign that the picture follows at once would only flash. */
const LATE = 200

/** Pictures that have been shown: the next time they are there at once. */
const known = new Set<string>()

/** Fills what it stands in. */
export function LatePicture({ uri, sign }: LatePictureProps) {
  const { attempt, hasFailed, onError } = usePictureLoad(uri)
  const [loadedUri, setLoadedUri] = useState(uri && known.has(uri) ? uri : null)
  if (!uri || hasFailed) return sign
  return (
    <>
      <Image
        key={attempt}
        source={{ uri }}
        onLoad={() => {
          known.add(uri)
          setLoadedUri(uri)
        }}
        onError={onError}
        style={[StyleSheet.absoluteFill, styles.picture]}
      />
      {uri !== loadedUri && (
        <FadeInView duration={100} delay={LATE} style={StyleSheet.absoluteFill}>
          {sign}
        </FadeInView>
      )}
    </>
  )
}

const styles = StyleSheet.create({ picture: { backgroundColor: '#ffffff' } })
