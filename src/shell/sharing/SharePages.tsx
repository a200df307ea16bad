import { useState } from 'react'
import { Image, ScrollView, StyleSheet, Text, View } from 'react-native'
import type { IncomingShare, ShareItem } from '../../platform/incomingShares'
import { typography } from '../../ui/kit/typography'
import { isImage } from './shareText'

const HEIGHT = 160

/** One page an entry, each as wide as the strip. */
export function SharePages({ shareType, data }: IncomingShare) {
  const [width, setWidth] = useState(0)
  return (
    <ScrollView
      horizontal
      pagingEnabled
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
      style={styles.strip}
    >
      {data.map((item, position) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: entries may be equal, and never change
        <View key={position} style={[styles.page, { width }]}>
          <Entry item={item} isText={shareType === 'TEXT'} />
        </View>
      ))}
    </ScrollView>
  )
}

function Entry({ item, isText }: { item: ShareItem; isText: boolean }) {
  const { uri, content, name, type } = item
  if (uri && isImage(type)) {
    return (
      <>
        <Image source={{ uri }} resizeMode="cover" blurRadius={5} style={StyleSheet.absoluteFill} />
        <Image source={{ uri }} resizeMode="contain" style={styles.picture} aria-label={name} />
      </>
    )
  }
  const text = isText ? content : uri && name
  return (
    <Text numberOfLines={6} style={[styles.text, !isText && styles.name]}>
      {text}
    </Text>
  )
}

const styles = StyleSheet.create({
  strip: { height: HEIGHT, flexGrow: 0, marginTop: 16 },
  page: {
    height: HEIGHT,
    justifyContent: 'center',
    overflow: 'hidden',
    backgroundColor: '#3c3f43',
  },
  picture: { width: '100%', height: 144 },
  text: { ...typography.body2, paddingHorizontal: 24, color: '#ffffff' },
  name: { textAlign: 'center' },
})
