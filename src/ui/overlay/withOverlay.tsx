import { type ComponentType, memo, PureComponent } from 'react'
import { newId } from '../../platform/random'
import { compose } from '../base/compose'
import type { Navigation } from '../kit/screen/navigation'
import { type GetOverlayRef, OverlayContext } from './OverlayContext'

/** What a component gets that is drawn in the overlay host. */
export interface InOverlay {
  /** Names it in the host. */
  id: string
  getOverlayRef: GetOverlayRef
  navigation?: Navigation
}

/** The inputs that are left to whoever places the component. */
type PlacedProps<Props> = Omit<Props, keyof InOverlay>

/**
 * Draws a component above the whole app instead of where it is placed. Each new drawing of its place
 * also brings it to the top.
 */
export function withOverlay<Props extends InOverlay>(
  Wrapped: ComponentType<Props>,
): ComponentType<PlacedProps<Props>> {
  // The host draws all its contents when one changes. Dialogs inside others would send theirs anew for
  // ever if that reached them.
  const Drawn = memo(Wrapped) as unknown as ComponentType<Props>

  class ComponentWithOverlay extends PureComponent<PlacedProps<Props>> {
    static override contextType = OverlayContext

    readonly id = newId()

    private get getOverlayRef(): GetOverlayRef | undefined {
      return this.context as GetOverlayRef | undefined
    }

    override componentDidMount(): void {
      this.send()
    }

    override componentDidUpdate(): void {
      this.send()
    }

    override componentWillUnmount(): void {
      this.getOverlayRef?.((host) => host.removeContent(this.id))
    }

    private send(): void {
      const { getOverlayRef, id, props } = this
      const inputs = { ...props, id, getOverlayRef } as unknown as Props
      getOverlayRef?.((host) => host.addOrUpdateContent(Drawn, inputs))
    }

    override render() {
      return null
    }
  }
  return compose<PlacedProps<Props>>(() => ComponentWithOverlay)(Wrapped)
}
