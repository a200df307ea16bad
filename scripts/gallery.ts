// npm run gallery [AREA …]: serves the widget gallery, of some areas or of all, on any free port or on PORT.
import { serveGallery } from './galleryApp'

async function main(): Promise<void> {
  const { url } = await serveGallery(process.argv.slice(2), Number(process.env.PORT ?? 0))
  console.log(`The gallery is at ${url}`)
}

void main()
