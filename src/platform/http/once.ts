/** What the first call brings is passed on, and nothing after that. */
export function once<Value>(pass: (value: Value) => void): (value: Value) => void {
  let isOver = false
  return (value) => {
    if (isOver) return
    isOver = true
    pass(value)
  }
}
