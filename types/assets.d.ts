/** In the browser, a font that the code imports is its address. */
declare module '*.ttf' {
  const address: string
  export default address
}
