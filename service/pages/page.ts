import { createHash } from 'node:crypto'
import { escapeMarkup } from '../../src/i18n/escapeMarkup'
import type { Answer } from '../http/answers'

/** Markup that is safe to put into a page. */
export interface Html {
  html: string
}

/** Builds markup; every value that isn't markup itself is escaped. */
export function html(parts: TemplateStringsArray, ...values: (string | Html | Html[])[]): Html {
  const write = (value: string | Html | Html[] | undefined): string => {
    if (value === undefined) return ''
    if (typeof value === 'string') return escapeMarkup(value)
    return Array.isArray(value) ? value.map(write).join('') : value.html
  }
  return { html: parts.map((part, at) => part + write(values[at])).join('') }
}

const STYLE = `
  body { margin: 0 1rem; font: 16px/1.5 system-ui, sans-serif; color: #3c3f43; background: #f4f6fa }
  main { max-width: 32rem; margin: 3rem auto; padding: 2rem; background: #fff; border-radius: 16px }
  h1 { margin: 0 0 1rem; font-size: 1.5rem }
  a { color: #0870d4 }
  label { display: block; margin: 1rem 0 .25rem }
  input { box-sizing: border-box; width: 100%; padding: .75rem; font: inherit;
    border: 1px solid #c5ccd8; border-radius: 8px }
  button { width: 100%; margin-top: .75rem; padding: .75rem; font: inherit; font-weight: 600;
    color: #fff; background: #0d84f6; border: 0; border-radius: 24px; cursor: pointer }
  button.quiet { color: #0d84f6; background: #eaf3fe }
  small { display: block; font-weight: 400 }`

const hashOf = (text: string) => `'sha256-${createHash('sha256').update(text).digest('base64')}'`

interface PageOptions {
  status?: number
  title: string
  content: Html
  /** The only one that the page may run. */
  script?: string
}

/** A page of the service's web sites. It runs no other script than its own. */
export function page({ status = 200, title, content, script }: PageOptions): Answer {
  const body = html`<!doctype html>
<html lang="en">
<meta charset="utf-8">
<meta name="viewport" content="width=device-width">
<title>${title} – Tovra</title>
<style>${{ html: STYLE }}</style>
<main><h1>${title}</h1>${content}</main>
${{ html: script ? `<script>${script}</script>` : '' }}`
  const policy = [
    "default-src 'none'",
    `style-src ${hashOf(STYLE)}`,
    script && `script-src ${hashOf(script)}`,
    "form-action 'self'",
    "frame-ancestors 'none'",
  ]
  return {
    status,
    content: { type: 'text/html; charset=utf-8', bytes: body.html },
    policy: policy.filter(Boolean).join('; '),
  }
}
