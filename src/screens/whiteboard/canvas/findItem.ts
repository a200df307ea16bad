/** The view of an item in a browser, as `markItem` has marked it. */
export const findItem = (id: string | null | undefined): HTMLElement | undefined =>
  (id && document.querySelector<HTMLElement>(`[data-item="${CSS.escape(id)}"]`)) || undefined
