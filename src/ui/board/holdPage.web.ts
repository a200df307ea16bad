let boards = 0

export function holdPage(): () => void {
  const { style } = document.documentElement
  boards += 1
  // It only helps on the page itself, not on what scrolls in it.
  style.overscrollBehaviorX = 'none'
  return () => {
    boards -= 1
    if (boards === 0) style.overscrollBehaviorX = ''
  }
}
