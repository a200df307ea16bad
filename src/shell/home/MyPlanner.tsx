import { useEffect, useRef } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import plannerIcon from '../../../assets/home/myplanner-active.png'
import { named, Trans } from '../../i18n/Trans'
import { useTranslation } from '../../i18n/useTranslation'
import { getFriendlyZoneName } from '../../models/tasks/taskLabels'
import { firstPicture } from '../../platform/firstPicture'
import { beforeLeaving } from '../../ui/base/beforeLeaving'
import { useEntityManager } from '../../ui/base/useEntityManager'
import { useLiveData } from '../../ui/base/useLiveData'
import { Button } from '../../ui/kit/Button'
import type { ScreenNavigation } from '../../ui/kit/screen/navigation'
import { typography } from '../../ui/kit/typography'
import { HomeLink } from './HomeLink'
import { countMoreTasks } from './homeData'
import { MyPlannerData } from './MyPlannerData'
import { MyPlannerTaskList } from './MyPlannerTaskList'
import { openAfterPress } from './openAfterPress'
import { keepPlanner } from './plannerAtLeaving'

const onPressViewMyPlanner = () => openAfterPress('AllTasksActionZone')

/** The first tasks of the user's planner, and the way to the others. */
export function MyPlanner({ navigation }: { navigation: ScreenNavigation }) {
  const { t } = useTranslation()
  const entityManager = useEntityManager()
  const planner = useLiveData(MyPlannerData)
  useEffect(
    () => beforeLeaving(() => keepPlanner(planner, entityManager)),
    [entityManager, planner],
  )
  const foot = useRef<View>(null)
  useEffect(() => firstPicture.keepDownTo(foot.current), [])
  const { zone, zoneTasks, zoneTasksCount } = planner
  const tasksCount = countMoreTasks(planner)
  const zoneLabel = getFriendlyZoneName(zone, t)
  return (
    <>
      <HomeLink icon={plannerIcon} onPress={onPressViewMyPlanner} isViewHidden={tasksCount > 0}>
        <Text style={typography.subtitle1}>
          <Trans>
            My Planner{' '}
            <Text style={styles.zone}>
              - {named({ zoneLabel })} ({named({ zoneTasksCount })})
            </Text>
          </Trans>
        </Text>
      </HomeLink>
      <MyPlannerTaskList tasks={zoneTasks} navigation={navigation} />
      <View ref={foot} style={styles.foot}>
        {tasksCount > 0 && (
          <Button
            label={t('VIEW {{tasksCount}} MORE IN PLANNER', { tasksCount })}
            onPress={onPressViewMyPlanner}
            style={styles.more}
          />
        )}
      </View>
    </>
  )
}

const styles = StyleSheet.create({
  zone: { fontWeight: '400', color: '#999999' },
  foot: { alignItems: 'flex-end' },
  more: { minHeight: 44 },
})
