import {
  Image,
  ScrollView,
  StatusBar,
  StyleSheet,
  Text,
  useWindowDimensions,
  View,
  type ViewStyle,
} from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { useTranslation } from '../../i18n/useTranslation'
import type { ScreenProps } from '../../shell/navigation/screenProps'
import { Button } from '../../ui/kit/Button'
import { useScreenTitle } from '../../ui/kit/screen/ScreenTitle'
import { theme } from '../../ui/kit/theme'
import { typography } from '../../ui/kit/typography'
import { useTheme } from '../../ui/kit/useTheme'
import { useHasRoom } from '../../ui/kit/window/useHasRoom'
import { useCoveredHeight } from '../../ui/page/useCoveredHeight'
import { InviteTextField } from './forms/InviteTextField'
import { hasAddress } from './forms/inviteForm'
import { useInvitations } from './steps/useInvitations'

/** Lets a new user invite the people they work with; shown once. */
export function InviteScreen({ navigation }: ScreenProps<'Invite'>) {
  const { t } = useTranslation()
  useScreenTitle(t('Invite friends & colleagues'))
  const { colors } = useTheme()
  const insets = useSafeAreaInsets()
  const covered = useCoveredHeight()
  const hasRoom = useHasRoom()
  const { rows, isSending, setFieldRef, ...on } = useInvitations(navigation)
  return (
    <View
      style={[
        styles.page,
        { paddingTop: insets.top, paddingBottom: covered },
        hasRoom && styles.middle,
      ]}
    >
      <StatusBar translucent backgroundColor="transparent" barStyle="dark-content" />
      <ScrollView
        style={[styles.fields, hasRoom ? styles.form : styles.scroll]}
        contentContainerStyle={styles.content}
        keyboardShouldPersistTaps="handled"
        automaticallyAdjustKeyboardInsets
      >
        <Welcome />
        {rows.map(({ fieldId, value, errorText }) => (
          <InviteTextField
            key={fieldId}
            ref={(field) => setFieldRef(fieldId, field)}
            fieldId={fieldId}
            value={value}
            errorText={errorText && t(errorText)}
            editable={!isSending}
            onChangeText={on.onChangeText}
            onRemove={on.onRemove}
            onSubmitEditing={on.onSubmitEditing}
            onBlur={on.onBlur}
          />
        ))}
      </ScrollView>
      <View
        style={[
          styles.bar,
          { borderTopColor: colors.line },
          covered === 0 && { paddingBottom: 8 + insets.bottom },
          hasRoom && styles.formBar,
        ]}
      >
        <Button label={t('ADD LATER')} onPress={on.onPressSkip} />
        {hasAddress(rows) && (
          <Button
            kind="contained"
            label={t('CONTINUE')}
            isBusy={isSending}
            onPress={on.onPressSubmit}
          />
        )}
      </View>
    </View>
  )
}

function Welcome() {
  const { t } = useTranslation()
  const { width } = useWindowDimensions()
  const pictureWidth = Math.min(width - 48, 360)
  return (
    <>
      <Image
        source={require('../../../assets/invite-welcome.png')}
        style={{ width: pictureWidth, height: pictureWidth / 2, alignSelf: 'center' }}
        aria-hidden
      />
      <Text role="heading" style={[typography.headline, styles.text]}>
        {t('Invite friends & colleagues')}
      </Text>
      <Text style={[typography.body1, styles.text]}>
        {t('Add contacts to start collaborating right away.')}
      </Text>
    </>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: theme.colors.background },
  // A browser that scrolls to a field shows what is wrong with it, too.
  fields: { scrollPaddingBottom: 24 } as ViewStyle,
  scroll: { flex: 1 },
  // In a large window the buttons follow the fields, and all of it stands in the middle.
  middle: { justifyContent: 'center' },
  form: { flexGrow: 0, flexShrink: 1 },
  formBar: { width: '100%', maxWidth: 448, alignSelf: 'center', borderTopWidth: 0 },
  content: {
    flexGrow: 1,
    justifyContent: 'center',
    width: '100%',
    maxWidth: 448,
    alignSelf: 'center',
    gap: 16,
    padding: 24,
  },
  text: { textAlign: 'center' },
  bar: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    gap: 8,
    paddingVertical: 8,
    paddingHorizontal: 16,
    borderTopWidth: 1,
  },
})
