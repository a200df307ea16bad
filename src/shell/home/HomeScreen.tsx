import { type ReactNode, useEffect, useState } from 'react'
import { Text } from 'react-native'
import archiveIcon from '../../../assets/home/completed-icon-active.png'
import { useTranslation } from '../../i18n/useTranslation'
import { Boundary } from '../../ui/base/Boundary'
import { Divider } from '../../ui/kit/Divider'
import { typography } from '../../ui/kit/typography'
import { brokenPart } from '../../ui/page/brokenPart'
import { ScreenPage } from '../../ui/page/ScreenPage'
import { BKTopBar } from '../../ui/topbar/BKTopBar'
import type { ScreenProps } from '../navigation/screenProps'
import { CreateTiles } from './CreateTiles'
import { HomeLink } from './HomeLink'
import { MyPlanner } from './MyPlanner'
import { openAfterPress } from './openAfterPress'
import { RecentBoards } from './RecentBoards'

const { CHAT, NOTIFICATIONS } = BKTopBar.rightActionPresets
const RIGHT_ACTIONS = [CHAT, NOTIFICATIONS]

const onPressViewCompleted = () => openAfterPress('AllTasksCompleted')

/** What the user sees first: their next tasks, and the ways to everything else. */
export function HomeScreen({ navigation }: ScreenProps<'Home'>) {
  const { t } = useTranslation()
  return (
    <ScreenPage
      title={t('Home')}
      bar={{
        leftIcon: 'menu',
        onPressLeftIcon: () => navigation.openDrawer(),
        rightActions: RIGHT_ACTIONS,
        useThemeBackground: true,
      }}
      width="page"
      isWhole
    >
      <Boundary place="planner" instead={brokenPart}>
        <MyPlanner navigation={navigation} />
      </Boundary>
      <Divider />
      <Later>
        <HomeLink icon={archiveIcon} onPress={onPressViewCompleted}>
          <Text style={typography.subtitle1}>{t('Archived')}</Text>
        </HomeLink>
        <Divider />
        <CreateTiles />
        <Divider />
        <Later>
          <Boundary place="recent boards" instead={brokenPart}>
            <RecentBoards />
          </Boundary>
        </Later>
      </Later>
    </ScreenPage>
  )
}

/** In milliseconds after the next frame. */
const SEEN = 20

/**
 * The start is over once the planner is seen, so what stands below it comes a moment later, and the boards
 * last: a slow phone needs longer for them than for all the rest.
 */
function Later({ children }: { children: ReactNode }) {
  const [isDue, setIsDue] = useState(false)
  useEffect(() => {
    requestAnimationFrame(() => setTimeout(() => setIsDue(true), SEEN))
  }, [])
  return isDue && children
}
