/*
 * Offers the upload queue as the single upload example.
 */
import type { Section } from './page/Gallery'
import { Uploads } from './upload/Uploads'

export const sections: Section[] = [{ title: 'Uploads', Example: Uploads }]
