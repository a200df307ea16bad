import DOMPurify, { type Config } from 'dompurify'

/** What runs, loads or leads away by itself. */
const ACTIVE = [
  'script',
  'noscript',
  'meta',
  'base',
  'link',
  'object',
  'embed',
  'applet',
  'frame',
  'frameset',
  'portal',
  'fencedframe',
  'template',
  'animate',
  'set',
  'use',
  'foreignobject',
]

const isHarmless = (name: string) => !name.startsWith('on')

const KEEP_ALL_ELSE: Config = {
  ADD_TAGS: () => true,
  ADD_ATTR: isHarmless,
  CUSTOM_ELEMENT_HANDLING: { tagNameCheck: () => true, attributeNameCheck: isHarmless },
  FORBID_TAGS: ACTIVE,
  FORBID_CONTENTS: ACTIVE,
  FORBID_ATTR: ['srcdoc', 'popover', 'popovertarget', 'commandfor', 'command', 'ping', 'autofocus'],
  // Ids stay: the page looks nothing up by id.
  SANITIZE_DOM: false,
  // A leading style element stays where it was.
  FORCE_BODY: true,
  RETURN_DOM_FRAGMENT: true,
}

/**
 * Other people's notes without what could act. All else stays as it is, since notes come from many
 * programs. It gives nodes, never text, so what was checked is what is drawn.
 */
export const cleanHtml = (html: string): DocumentFragment =>
  document.importNode(DOMPurify.sanitize(html, KEEP_ALL_ELSE) as unknown as DocumentFragment, true)
