import { type Handler, route } from '../http/router'
import { html, page } from '../pages/page'

/** The public pages that the app opens, with what they are about. */
const pages: Readonly<Record<string, [title: string, text: string]>> = {
  '/website/terms-and-conditions': ['Terms & Conditions', 'What you and we agree on.'],
  '/website/software-license-agreement': ['License Agreement', 'What you may do with the app.'],
  '/website/privacy-policy': ['Privacy Policy', 'What we know of you, and what for.'],
  '/website/jump/android/support': ['Support', 'Answers to common questions.'],
  '/website/jump/android/support/notifications': [
    'Notifications',
    'Which mails you get, and when.',
  ],
  '/website/jump/android/support/create-project': ['Task Boards', 'How to create a task board.'],
  '/website/jump/android/support/workflow': ['Workflow', 'How tasks move through a board.'],
  '/website/jump/android/support/invite': ['Invite people', 'How to work on a board together.'],
  '/website/jump/android/support/planner': ['My Planner', 'How to plan your own day.'],
  '/website/jump/android/support/chat': ['Chat', 'How to talk with your team.'],
  '/website/jump/watch_my_planner_video': ['My Planner', 'The video would play here.'],
  '/website/jump/mobile-mindmap': ['Mind Maps', 'How mind maps work on a phone.'],
  '/website/jump/mobile-tasks': ['Tasks', 'How tasks work on a phone.'],
  '/website': ['Tovra', 'Task boards, a planner, mind maps, whiteboards and chats for a team.'],
  '/partner': ['Our partner', 'The terms of the partner whom you sign up with.'],
}

const show =
  ([title, text]: [string, string]): Handler =>
  () =>
    page({ title, content: html`<p>${text}</p><p>The local service only has this short page.</p>` })

/** With and without a slash at the end, as browsers and links have it. */
export const websiteRoutes = Object.entries(pages).flatMap(([path, texts]) => [
  route('GET', path, show(texts)),
  route('GET', `${path}/`, show(texts)),
])
