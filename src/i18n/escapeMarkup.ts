const REFERENCES: Readonly<Record<string, string>> = {
  '&': '&amp;',
  '<': '&lt;',
  '>': '&gt;',
  '"': '&quot;',
  "'": '&#x27;',
  '`': '&#x60;',
}

/** Plain text as it stands inside entity markup, in an element or in an attribute's quotes. */
export function escapeMarkup(text: string | null | undefined): string {
  return (text ?? '').replace(/[&<>"'`]/g, (character) => REFERENCES[character])
}
