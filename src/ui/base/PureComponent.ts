import { Component } from './Component'

/** The same base, drawn again only when an input or the held state is another value. */
export class PureComponent<Props = object, State = object> extends Component<Props, State> {}

// How the toolkit itself marks its own class of this name.
Object.assign(PureComponent.prototype, { isPureReactComponent: true })
