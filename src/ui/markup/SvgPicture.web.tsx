import { Image, StyleSheet } from 'react-native'

/** A drawing that became part of the page could run its scripts there; an image element never does. */
export function SvgPicture({ uri, onError }: { uri: string; onError: () => void }) {
  return <Image source={{ uri }} resizeMode="contain" onError={onError} style={styles.drawing} />
}

const styles = StyleSheet.create({ drawing: { width: '100%', height: '100%' } })
