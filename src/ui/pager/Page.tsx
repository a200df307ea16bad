import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'

export interface PageProps {
  children?: ReactNode
}

/** One page of a `Pager`, which knows it by its element key. */
export function Page({ children }: PageProps) {
  return <View style={styles.page}>{children}</View>
}

const styles = StyleSheet.create({ page: { flex: 1 } })
