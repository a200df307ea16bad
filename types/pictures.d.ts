/** A picture that the code imports goes to an image as its source. */
declare module '*.png' {
  const source: number
  export default source
}
