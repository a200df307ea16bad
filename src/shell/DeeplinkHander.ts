import type { Service } from '../api/Service'
import type { ApiResponse } from '../api/types'
import { appInstance } from '../app/appInstance'
import { EventBus } from '../app/eventBus'
import { log } from '../app/log'
import type { UserModel } from '../models/UserModel'
import type { NavigateOptions } from '../ui/kit/navigation'
import type { NavigationAction, RootNavigator } from './navigation/RootNavigator'
import { getRouteKey } from './navigation/routeKeys'
import { getPathAndParamsFromUrl } from './parseLink'

interface Inputs {
  user: UserModel | null
  getNavigation: () => RootNavigator | null
  /** A link has signed in an anonymous visitor, who may stay for what it shows. */
  onVisitor?: () => void
}

export function getLastActionFromAction(action: NavigationAction | null): NavigateOptions | null {
  return action?.action ? getLastActionFromAction(action.action) : action
}

/** The screen of an action, named so that following another link to it leads back to it. */
export function applyActionKey(action: NavigationAction): NavigateOptions {
  const { routeName, params } = getLastActionFromAction(action) ?? action
  return { routeName, params, key: getRouteKey(routeName, params) }
}

const readToken = ({ body }: ApiResponse): string | null => {
  const token = (body as { authToken?: unknown } | null)?.authToken
  return typeof token === 'string' ? token : null
}

/** Opens the screen that an address names. Where it leads depends on who is signed in. */
export class DeeplinkHander {
  /** Every path of the sign-in screens holds it. */
  static readonly authRoutePrefix = 'auth'

  constructor(private readonly inputs: Inputs) {}

  /** Throws with `rethrow` when the address leads nowhere; else it is ignored then. */
  handleUrl(url: string, rethrow = false): void {
    try {
      this.followUrl(url)
    } catch (error) {
      if (rethrow) throw error
    }
  }

  private followUrl(url: string): void {
    if (!url) throw new Error('Url is required!')
    const { path, query } = getPathAndParamsFromUrl(url.replace('/paper', '/mindmaps'))
    if (!path) throw new Error('Path is required!')
    const { user, getNavigation } = this.inputs
    const isAuthPath = path.includes(DeeplinkHander.authRoutePrefix)
    if (isAuthPath && (user || appInstance.service?.isAuthenticated())) {
      log('DeeplinkHander.handleUrl: url is public and user is authenticated, logging out')
      EventBus.trigger('auth/logout')
      return
    }
    const navigation = getNavigation()
    const action = navigation?.getActionForPath(path, query)
    if (!navigation || !action) throw new Error('Unhandled path')
    const target = applyActionKey(action)
    if (!user && !isAuthPath) this.followSignedOut(navigation, target)
    // A visitor came for one map, and keeps no history of others.
    else if (user?.isAnonUser()) navigation.reset([target])
    else navigation.navigate(target)
  }

  /** Without a sign-in only public maps can be seen. */
  private followSignedOut(navigation: RootNavigator, target: NavigateOptions): void {
    const paperId = target.params?.paperId
    if (typeof paperId === 'string' && paperId) this.visitMap(navigation, target, paperId)
    log('DeeplinkHander.handleUrl: url is private and user is not authenticated, waiting')
  }

  private visitMap(navigation: RootNavigator, target: NavigateOptions, paperId: string): void {
    const { service, controller } = appInstance
    if (!service || !controller) return
    const refuse = () => navigation.navigate({ routeName: 'Auth' })
    const enter = (token: string) => {
      this.inputs.onVisitor?.()
      service.setAuthToken(token)
      controller.showAppContent(() => navigation.reset([target]))
    }
    navigation.navigate({ routeName: 'Loading' })
    service.api().checkForPublicVisibility('PAPER', paperId, ({ body }) => {
      if (body === true) signUpVisitor(service, enter, refuse)
      else refuse()
    })
  }
}

function signUpVisitor(service: Service, enter: (token: string) => void, refuse: () => void) {
  service.auth().signupPublic((response) => {
    const token = readToken(response)
    if (token) enter(token)
    else refuse()
  })
}
