/** Attribute names of the rich notes that tasks, branches and whiteboard items share. */
export const HtmlNotesKeys = {
  htmlNotesKey: 'tinymceNotes',
  /** Who is editing the notes now; null when nobody is. */
  userIdEditingHtmlNotesKey: 'userIdEditingTinymceNotes',
  htmlKey: 'tinymce',
} as const
