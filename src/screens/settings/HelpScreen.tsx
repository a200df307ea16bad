import { useState } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { AppConfig } from '../../app/appConfig'
import { useTranslation } from '../../i18n/useTranslation'
import type { ScreenProps } from '../../shell/navigation/screenProps'
import { useScreenBackButton } from '../../shell/navigation/useScreenBackButton'
import { Button } from '../../ui/kit/Button'
import { elevation } from '../../ui/kit/elevation'
import { useTheme } from '../../ui/kit/useTheme'
import { External } from '../../ui/markup/External'
import { BKTopBar } from '../../ui/topbar/BKTopBar'
import { Guide } from './help/Guide'
import { HelpCard } from './help/HelpCard'
import { type GuideName, helpCards } from './help/helpCards'

const onPressArticles = () => External.openBrowser({ type: 'SUPPORT' })
const onPressContact = () =>
  External.openBrowser({ type: 'THIRD_PARTY', path: `mailto:${AppConfig.supportEmail}` })

/** Guides to the areas of the app, and the ways to the people who help. */
export function HelpScreen({ navigation }: ScreenProps<'Help'>) {
  const { t } = useTranslation()
  const { colors } = useTheme()
  const { right, bottom, left } = useSafeAreaInsets()
  const [visibleGuide, setVisibleGuide] = useState<GuideName | null>(null)
  const onDismiss = () => setVisibleGuide(null)
  useScreenBackButton(navigation, visibleGuide !== null, onDismiss)
  return (
    <View style={styles.screen}>
      <View
        aria-hidden={visibleGuide !== null}
        style={[styles.screen, { paddingRight: right, paddingBottom: bottom, paddingLeft: left }]}
      >
        <BKTopBar label={t('Help and Support')} leftAction="BACK" style={styles.topBar} />
        <ScrollView style={styles.screen} contentContainerStyle={styles.cards}>
          {helpCards.map((content) => (
            <HelpCard
              key={content.guide}
              content={content}
              isPlaying={visibleGuide === null}
              onPressStart={() => setVisibleGuide(content.guide)}
            />
          ))}
        </ScrollView>
        <View style={[styles.bar, { borderTopColor: colors.line }]}>
          <Button kind="contained" label={t('View support articles')} onPress={onPressArticles} />
          <Button kind="contained" label={t('Contact Us')} onPress={onPressContact} />
        </View>
      </View>
      {visibleGuide && <Guide name={visibleGuide} onDismiss={onDismiss} />}
    </View>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  topBar: { zIndex: 1, ...elevation(4) },
  cards: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    width: '100%',
    maxWidth: 900,
    alignSelf: 'center',
    gap: 16,
    padding: 16,
  },
  bar: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'center',
    gap: 12,
    paddingVertical: 12,
    paddingHorizontal: 16,
    borderTopWidth: 1,
    backgroundColor: '#ffffff',
  },
})
