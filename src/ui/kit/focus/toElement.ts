/** In a browser, what the toolkit gives for a view is the element that it has drawn. */
export const toElement = <Drawn extends object | null>(view: Drawn) =>
  view as unknown as Drawn extends null ? null : HTMLElement
