// node scripts/run.mjs scripts/checkTexts.ts: lists the texts that lack a translation or a value.
import { findTextProblems } from './texts/findTextProblems'

const problems = findTextProblems()
console.log(problems.join('\n') || 'Every text is translated.')
process.exitCode = problems.length > 0 ? 1 : 0
