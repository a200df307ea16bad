/**
 * A name for a line that runs from left to right: Hebrew or Arabic ones would draw the dates behind them to
 * their other side, and take a line that they begin to the far end.
 */
export const keepOrder = (name: string): string =>
  /[\u0590-\u08ff]/.test(name) ? `\u200e${name}\u200e` : name
