/** Whether an address names a drawing, which phones need a view of its own for. */
export const isSVG = (url: string | null | undefined): boolean => /.svg$/s.test(url ?? '')
