import { globals, type Members, now } from '../engine'
import { setGestureState } from '../gestures'
import { animateViews } from '../places'
import { quietModule } from '../quietModule'
import { WINDOW } from '../views'
import { AnimationThread } from './AnimationThread'
import type { CopyHandle, Engine } from './copies'
import { addListener, removeListener } from './listeners'

/** What functions on the animation thread ask of the native side. */
const THREAD_MEMBERS: Members = {
  _getAnimationTimestamp: now,
  _updateProps: animateViews,
  _measure: () => ({ x: 0, y: 0, pageX: 0, pageY: 0, ...WINDOW }),
  _obtainProp: () => '',
  _dispatchCommand() {},
  _setGestureState: setGestureState,
  _notifyAboutProgress() {},
  _notifyAboutEnd() {},
  _maybeFlushUIUpdatesQueue() {},
}

let thread: AnimationThread

const reanimated = quietModule({
  registerEventHandler: (run: CopyHandle, event: string, view: number) =>
    addListener({ event, view, hear: (payload) => thread.tell(run, payload) }),
  unregisterEventHandler: removeListener,
  registerSensor: () => 1,
  subscribeForKeyboardEvents: () => 1,
  getSettledUpdates: () => [],
  getStaticFeatureFlag: () => false,
})

/** The modules with which the app moves views. Each puts its own object into the globals. */
export const createAnimationModules = (): Record<string, Members> => ({
  WorkletsModule: quietModule({
    installTurboModule() {
      thread = new AnimationThread(THREAD_MEMBERS)
      globals.__workletsModuleProxy = thread.createProxy(globals as Engine)
      return true
    },
  }),
  ReanimatedModule: quietModule({
    installTurboModule() {
      globals.__reanimatedModuleProxy = reanimated
      globals._REANIMATED_IS_REDUCED_MOTION = false
      return true
    },
  }),
})
