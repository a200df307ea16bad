// The script in a browser's page after its loading picture: whoever comes back sees the home screen as they
// left it, long before a slow phone has begun with the app's code.
import { KEPT_PICTURE, type KeptPicture, labelOf } from './platform/firstPicture/keptPicture'

function showHome({ html, css, iconFont }: KeptPicture): void {
  const home = document.createElement('div')
  home.className = 'first-picture'
  home.setAttribute('aria-hidden', 'true')
  // Its styles have the names of the app's own.
  const picture = home.attachShadow({ mode: 'closed' })
  picture.innerHTML = `<style>${css}</style>${html}<slot></slot>`
  picture.addEventListener('click', (event) => {
    const { clientX: x, clientY: y, target } = event as MouseEvent
    globalThis.readAhead = { ...globalThis.readAhead, press: { x, y, label: labelOf(target) } }
  })
  document.fonts.add(new FontFace('fontello', `url(${iconFont})`, { display: 'block' }))
  home.append(document.querySelector('.loading svg')?.cloneNode(true) ?? '')
  document.body.append(home)
}

try {
  const kept: KeptPicture | null = JSON.parse(localStorage.getItem(KEPT_PICTURE) ?? 'null')
  const isHome = location.pathname + location.search === '/'
  if (isHome && kept?.width === innerWidth) showHome(kept)
} catch {
  // The browser keeps nothing for the page.
}
