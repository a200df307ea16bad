/** What browsers write the app's texts in, for pieces of the page that aren't drawn by React. */
export const SYSTEM_FONTS =
  '-apple-system, BlinkMacSystemFont, "Segoe UI", Roboto, Helvetica, Arial, sans-serif'
