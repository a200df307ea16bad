import { Component, type ComponentType } from 'react'
import { StyleSheet, View } from 'react-native'
import { Boundary } from '../base/Boundary'
import { OverlayHost } from '../kit/layers/OverlayHost'
import type { Navigation } from '../kit/screen/navigation'

interface OverlayProps {
  /** Read at each drawing: the navigator comes after the overlay host. */
  getNavigation: () => Navigation | null | undefined
}

type Inputs = Record<string, unknown> & { id?: string }
type Content = { component: ComponentType<Inputs>; inputs: Inputs }

/** Draws what screens put above the whole app, each content in a layer of its own. */
export class Overlay extends Component<OverlayProps, { contents: readonly Content[] }> {
  override state = { contents: [] as readonly Content[] }

  /** Takes the place of the content with the same `id`, and lies above all others. */
  addOrUpdateContent<Props extends object>(
    component: ComponentType<Props>,
    inputs?: Props & { id?: string },
  ): void {
    const added = { component, inputs: inputs ?? {} } as unknown as Content
    this.setState(({ contents }) => ({ contents: [...without(contents, added.inputs.id), added] }))
  }

  removeContent(id?: string): void {
    this.setState(({ contents }) => ({ contents: without(contents, id) }))
  }

  override render() {
    const navigation = this.props.getNavigation() ?? undefined
    return this.state.contents.map(({ component: Drawn, inputs }) => (
      <View key={inputs.id ?? ''} pointerEvents="box-none" style={StyleSheet.absoluteFill}>
        <OverlayHost>
          <Boundary place="overlay" of={inputs}>
            <Drawn {...inputs} navigation={navigation} />
          </Boundary>
        </OverlayHost>
      </View>
    ))
  }
}

const without = (contents: readonly Content[], id: string | undefined): readonly Content[] =>
  contents.filter(({ inputs }) => inputs.id !== id)
