import { ScrollView, StyleSheet, Text, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import archiveIcon from '../../../assets/home/completed-icon-active.png'
import { useTranslation } from '../../i18n/useTranslation'
import { Divider } from '../../ui/kit/Divider'
import { TopBarWrapper } from '../../ui/kit/TopBarWrapper'
import { typography } from '../../ui/kit/typography'
import { BKTopBar } from '../../ui/topbar/BKTopBar'
import type { ScreenProps } from '../navigation/screenProps'
import { CreateTiles } from './CreateTiles'
import { HomeLink } from './HomeLink'
import { MyPlanner } from './MyPlanner'
import { openAfterPress } from './openAfterPress'
import { RecentBoards } from './RecentBoards'

const MAX_WIDTH = 1280

const { CHAT, NOTIFICATIONS } = BKTopBar.rightActionPresets
const RIGHT_ACTIONS = [CHAT, NOTIFICATIONS]

const onPressViewCompleted = () => openAfterPress('AllTasksCompleted')

/** What the user sees first: their next tasks, and the ways to everything else. */
export function HomeScreen({ navigation }: ScreenProps<'Home'>) {
  const { t } = useTranslation()
  const { bottom } = useSafeAreaInsets()
  return (
    <View style={styles.screen}>
      <TopBarWrapper>
        <BKTopBar
          label={t('Home')}
          leftIcon="menu"
          onPressLeftIcon={() => navigation.openDrawer()}
          rightActions={RIGHT_ACTIONS}
          useThemeBackground
        />
      </TopBarWrapper>
      <ScrollView contentContainerStyle={[styles.content, { paddingBottom: bottom + 16 }]}>
        <MyPlanner navigation={navigation} />
        <Divider />
        <HomeLink icon={archiveIcon} onPress={onPressViewCompleted}>
          <Text style={typography.subtitle1}>{t('Archived')}</Text>
        </HomeLink>
        <Divider />
        <CreateTiles />
        <Divider />
        <RecentBoards maxWidth={MAX_WIDTH} />
      </ScrollView>
    </View>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  content: { width: '100%', maxWidth: MAX_WIDTH, alignSelf: 'center' },
})
