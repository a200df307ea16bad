import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { AppConfig } from '../../basics/appConfig'
import { useTranslation } from '../../i18n/useTranslation'
import type { ScreenProps } from '../../shell/navigation/screenProps'
import { Button } from '../../ui/kit/Button'
import { useBackButton } from '../../ui/kit/screen/useBackButton'
import { space } from '../../ui/kit/tokens'
import { External } from '../../ui/markup/External'
import { CardGrid } from '../../ui/page/CardGrid'
import { ScreenPage } from '../../ui/page/ScreenPage'
import { Guide } from './help/Guide'
import { HelpCard } from './help/HelpCard'
import { type GuideName, helpCards } from './help/helpCards'

const onPressArticles = () => External.openBrowser({ type: 'SUPPORT' })
const onPressContact = () =>
  External.openBrowser({ type: 'THIRD_PARTY', path: `mailto:${AppConfig.supportEmail}` })

/** Guides to the areas of the app, and the ways to the people who help. */
export function HelpScreen(_: ScreenProps<'Help'>) {
  const { t } = useTranslation()
  const [visibleGuide, setVisibleGuide] = useState<GuideName | null>(null)
  const onDismiss = () => setVisibleGuide(null)
  useBackButton(visibleGuide !== null, onDismiss)
  const ways = (
    <>
      <Button kind="contained" label={t('View support articles')} onPress={onPressArticles} />
      <Button kind="contained" label={t('Contact Us')} onPress={onPressContact} />
    </>
  )
  return (
    <View style={styles.screen}>
      <View aria-hidden={visibleGuide !== null} style={styles.screen}>
        <ScreenPage
          title={t('Help and Support')}
          bar={{ leftAction: 'BACK' }}
          width="page"
          foot={ways}
        >
          <View style={styles.cards}>
            <CardGrid>
              {helpCards.map((content) => (
                <HelpCard
                  key={content.guide}
                  content={content}
                  isPlaying={visibleGuide === null}
                  onPressStart={() => setVisibleGuide(content.guide)}
                />
              ))}
            </CardGrid>
          </View>
        </ScreenPage>
      </View>
      {visibleGuide && <Guide name={visibleGuide} onDismiss={onDismiss} />}
    </View>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  // Two side by side.
  cards: { width: '100%', maxWidth: 900, alignSelf: 'center', padding: space.edge },
})
