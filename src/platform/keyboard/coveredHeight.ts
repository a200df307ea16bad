/** Higher than any bar of the system's own buttons. */
const HIGHEST_BAR = 80

/**
 * How much of the window Android's keyboard covers. The system leaves the bar of its own buttons out of
 * the height, though the app reaches under it. A window that ends further up has no such bar.
 */
export function coveredHeight(
  { height, screenY }: { height: number; screenY: number },
  screenHeight: number,
): number {
  const below = screenHeight - screenY
  const bar = below - height
  return Math.max(0, height > 0 && bar >= 0 && bar <= HIGHEST_BAR ? below : height)
}
