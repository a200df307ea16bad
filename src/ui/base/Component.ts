import { Component as ToolkitComponent } from 'react'
import { appInstance } from '../../app/appInstance'
import type { Handler } from '../../basics/events'
import type { EntityManager } from '../../entities/EntityManager'
import type { Navigation } from '../kit/screen/navigation'
import { checkPermissions, type PermissionAlertOptions } from '../rights/checkPermissions'
import { type EventSource, ViewEvents } from './ViewEvents'

type Run = (this: unknown, ...args: unknown[]) => unknown

/**
 * The base of screens and widgets that are classes: the entity store, events that end with the view,
 * and the check of rights before an action.
 */
export class Component<Props = object, State = object> extends ToolkitComponent<Props, State> {
  /** The category style where no category gives one. */
  static readonly FALLBACK_STYLE: string = 'STYLE_10'

  /** Null in views that are built before the app has started. */
  entityManager: EntityManager | null = appInstance.controller?.entityManager ?? null
  /** True once the view has closed: callbacks that come late ask for it. */
  stopListeningCalled?: boolean
  private readonly events = new ViewEvents(this)

  override componentWillUnmount(): void {
    this.stopListening()
    this.stopListeningCalled = true
  }

  on(events: string, handler: Handler, context?: object): this {
    this.events.on(events, handler, context)
    return this
  }

  once(events: string, handler: Handler, context?: object): this {
    this.events.once(events, handler, context)
    return this
  }

  off(events?: string, handler?: Handler, context?: object): this {
    this.events.off(events, handler, context)
    return this
  }

  trigger(events: string, ...args: unknown[]): this {
    this.events.trigger(events, ...args)
    return this
  }

  listenTo(source: EventSource | null | undefined, events: string, callback: Handler): this {
    this.events.listen(source, events, callback)
    return this
  }

  listenToOnce(source: EventSource | null | undefined, events: string, callback: Handler): this {
    this.events.listen(source, events, callback, (original, end) => (...args) => {
      end()
      ;(original as Run).apply(this, args)
    })
    return this
  }

  /** Like `listenTo`, but the callback never runs after the view has closed. */
  listenToSafe(source: EventSource | null | undefined, events: string, callback: Handler): this {
    this.events.listen(source, events, callback, (original) => (...args) => {
      if (!this.stopListeningCalled) (original as Run).apply(this, args)
    })
    return this
  }

  stopListening(source?: EventSource | null, events?: string, callback?: Handler): this {
    this.events.stopListening(source, events, callback)
    return this
  }

  /** True when the user may do it; else tells them why not. */
  checkPermissionsAndAlert(options: PermissionAlertOptions): boolean {
    return checkPermissions(options, {
      userId: this.entityManager?.user?.id ?? '',
      // Read at the press: the view may get its navigation later.
      getNavigation: () => (this.props as { navigation?: Navigation }).navigation,
    })
  }
}
