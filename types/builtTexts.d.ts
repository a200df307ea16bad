/** The texts of one language, which builds for the browser write. */
declare module '*.texts.json' {
  const entries: Readonly<Record<string, string>>
  export default entries
}
