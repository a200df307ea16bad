/**
 * Whom everybody has in the address book that the local service stands in for. Some have no name, and
 * some are the demo user's contacts already, however their addresses are written.
 */
export const people: readonly { email: string; fullname?: string }[] = [
  { email: 'anneli@tuulikki.test', fullname: 'Anneli Koskinen' },
  { email: 'Bram.deVries@dehoutzaak.test', fullname: 'Bram de Vries' },
  { email: ' PRIYA@tovra.test', fullname: 'Priya Nair' },
  { email: 'carl@example.test' },
  { email: 'chiara@example.test', fullname: 'Chiara Moretti' },
  { email: 'dermot@example.test', fullname: 'Dermot O’Shea' },
  { email: 'Marco@Bellini-Legno.test', fullname: 'Marco Bellini' },
  { email: 'orders@steelandstring.test' },
  { email: 'renee@example.test', fullname: 'Renée Dupont' },
  { email: 'yuki@example.test', fullname: '佐藤 由紀' },
]
