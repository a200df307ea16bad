/**
 * Makes two pictures as data addresses, so that example maps can show covers without a network.
 * The drawing is percent-encoded because the bare # of a colour would start the address's fragment
 * and cut the picture off there.
 */
const svg = (drawing: string, width: number, height: number): string =>
  `data:image/svg+xml,${encodeURIComponent(
    `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}">${drawing}</svg>`,
  )}`

/** A wide picture and a high one, so that their places can be told apart. */
export const shopPicture = svg(
  '<rect width="400" height="260" fill="#ffe9c9"/><rect x="60" y="80" width="280" height="180" fill="#f6b26b"/><rect x="90" y="130" width="100" height="80" fill="#d9edff"/><rect x="230" y="130" width="70" height="130" fill="#2f9e5c"/><path d="M50 80h300l-30-40H80z" fill="#f4606c"/>',
  400,
  260,
)

export const lampPicture = svg(
  '<rect width="200" height="320" fill="#e9e1ff"/><path d="M60 120h80l-20-70H80z" fill="#ffc93c"/><rect x="96" y="120" width="8" height="150" fill="#34435e"/><rect x="60" y="270" width="80" height="12" rx="6" fill="#34435e"/>',
  200,
  320,
)
