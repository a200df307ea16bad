import { ActivityIndicator, type ActivityIndicatorProps, StyleSheet, View } from 'react-native'

export type LoaderProps = Pick<ActivityIndicatorProps, 'color' | 'size'>

/** Tells that something is on its way, in the middle of the room it gets. */
export function Loader({ color, size = 'large' }: LoaderProps) {
  return (
    <View key="content-loader" role="progressbar" style={styles.container}>
      <ActivityIndicator color={color} size={size} style={styles.indicator} />
    </View>
  )
}

const styles = StyleSheet.create({
  container: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  indicator: { margin: 20 },
})
