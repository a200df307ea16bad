import relativeTime from 'dayjs/plugin/relativeTime'
import type { ReactNode } from 'react'
import { Platform, StyleSheet, Text, View } from 'react-native'
import { appInstance } from '../../../app/appInstance'
import { AppConfig } from '../../../basics/appConfig'
import { EventBus } from '../../../basics/eventBus'
import { dayjs } from '../../../i18n/dayjs'
import { crashReporter } from '../../../platform/crashReporter'
import { Avatar } from '../../../ui/avatar/Avatar'
import { Button } from '../../../ui/kit/Button'
import { Divider } from '../../../ui/kit/Divider'
import { FullScreenDialog } from '../../../ui/kit/FullScreenDialog'
import { partHeading } from '../../../ui/kit/heading'
import { TopBar } from '../../../ui/kit/TopBar'
import { TopBarWrapper } from '../../../ui/kit/TopBarWrapper'
import { typography } from '../../../ui/kit/typography'
import { formatShortSize } from '../../../ui/upload/formatShortSize'
import { DebugActions } from './DebugActions'
import { useDebugFigures } from './useDebugFigures'

dayjs.extend(relativeTime)

interface DebugDialogProps {
  isVisible: boolean
  onClose: () => void
}

const showSize = (bytes: number | null | undefined) =>
  typeof bytes === 'number' ? formatShortSize(bytes) : 'unknown'

/** Addresses and versions of the build; its keys stay out. */
const CONFIG = {
  ...Object.fromEntries(
    Object.entries(AppConfig.services).map(([name, { url }]) => [`${name} service`, url]),
  ),
  website: AppConfig.website.url,
  source: AppConfig.source.name,
}

function getToolkitVersion(): string {
  const { reactNativeVersion } = Platform.constants ?? {}
  if (!reactNativeVersion) return 'of the browser'
  const { major, minor, patch, prerelease } = reactNativeVersion
  return [major, minor, patch, prerelease].filter((part) => part !== null).join('.')
}

function Section({ title, children }: { title?: string; children: ReactNode }) {
  return (
    <>
      <View style={styles.section}>
        {title && (
          <Text {...partHeading} style={typography.subtitle2}>
            {title}
          </Text>
        )}
        {children}
      </View>
      <Divider />
    </>
  )
}

const Line = ({ text }: { text: string }) => (
  <Text selectable style={typography.body2}>
    {text}
  </Text>
)

const Entries = ({ of }: { of: object }) =>
  Object.entries(of).map(([name, value]) => <Line key={name} text={`${name}: ${value}`} />)

/** What developers and testers want to know of this device, and to do with it. */
export function DebugDialog({ isVisible, onClose }: DebugDialogProps) {
  const { counts, stats, device, lastCrashedAt, clearStats } = useDebugFigures(isVisible)
  const user = appInstance.controller?.getUser()
  const { version, deployed } = AppConfig.source
  return (
    <FullScreenDialog
      isVisible={isVisible}
      onClose={onClose}
      from="topRight"
      label="Debug menu"
      toolbar={
        <TopBarWrapper>
          <TopBar label="Top Secret Dev Menu 🕵" leftIcon="arrow-left" onPressLeftIcon={onClose} />
        </TopBarWrapper>
      }
    >
      <Section>
        {user && <Avatar user={user} />}
        <Text style={typography.subtitle1}>{user?.get('fullname')}</Text>
      </Section>
      <Section title="Last crashed at:">
        {lastCrashedAt && <Line text={dayjs(lastCrashedAt).fromNow()} />}
        <Line text={lastCrashedAt ?? 'Never'} />
        <View style={styles.buttons}>
          <Button kind="contained" label="Force Crash" onPress={() => crashReporter.crash()} />
          <Button
            kind="contained"
            label="Force Error"
            onPress={() => {
              throw new Error('Test error of the debug menu')
            }}
          />
        </View>
      </Section>
      <Section title="Database statistics:">
        {counts.map(({ title, count }) => (
          <Line key={title} text={`${title}: ${count}`} />
        ))}
      </Section>
      <Section title="Config:">
        <Entries of={CONFIG} />
      </Section>
      <Section title="Device statistics:">
        <Line text={`RAM: ${showSize(device?.usedMemory)} / ${showSize(device?.totalMemory)}`} />
        <Line
          text={`Storage: ${showSize(device?.freeStorage)} / ${showSize(device?.totalStorage)}`}
        />
      </Section>
      <Section title="App version:">
        <Line text={`${version} (${deployed || 'not deployed'})`} />
        <Line text={`Server stage: ${AppConfig.env}`} />
        <Line text={`Toolkit: ${getToolkitVersion()}`} />
      </Section>
      <Section title="Seen info messages:">
        {user?.get('seenInfoMessages')?.map((key) => (
          <Line key={key} text={key} />
        ))}
      </Section>
      <Section title="Stats:">
        {Object.entries(stats).map(([group, counters]) => (
          <View key={group}>
            <Text style={typography.subtitle2}>{group}</Text>
            <Entries of={counters} />
          </View>
        ))}
      </Section>
      <DebugActions
        onClearStats={clearStats}
        onClearSeenInfoMessages={() => user?.set({ seenInfoMessages: [] })}
        onReInit={() => appInstance.controller?.reInit()}
        onLogout={() => EventBus.trigger('auth/logout', true)}
      />
    </FullScreenDialog>
  )
}

const styles = StyleSheet.create({
  section: { gap: 4, padding: 16 },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'flex-end', gap: 12 },
})
