/** What lies under a list in sections. The toolkit has no public way to hold its rows back. */
export interface RowList {
  scrollToOffset(options: { offset: number }): void
  _scheduleCellsToRenderUpdate(): void
}

interface Holder {
  _wrapperListRef?: { getListRef(): RowList | null } | null
}

export function getRowList(list: object | null): RowList | null {
  return (list as Holder | null)?._wrapperListRef?.getListRef() ?? null
}

const holdBack = () => {}

/** From now on the list draws no further rows. */
export function pauseRows(list: RowList): void {
  list._scheduleCellsToRenderUpdate = holdBack
}

/** Draws what was held back, if anything was. */
export function resumeRows(list: RowList): void {
  if (list._scheduleCellsToRenderUpdate !== holdBack) return
  // The list's own step stands in its class.
  Reflect.deleteProperty(list, '_scheduleCellsToRenderUpdate')
  list._scheduleCellsToRenderUpdate()
}
