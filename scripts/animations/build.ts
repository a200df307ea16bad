// node scripts/run.mjs scripts/animations/build.ts: writes the moving drawings of scenes/ to
// assets/animations/.
import { mkdirSync, writeFileSync } from 'node:fs'
import { dirname } from 'node:path'
import { writeScene } from './lottie'
import { archiveScenes } from './scenes/archive'
import { chatScenes } from './scenes/chat'
import { helpScenes } from './scenes/help'
import { mindMapGuideScenes } from './scenes/mindMapGuide'
import { mindMapScenes } from './scenes/mindMaps'
import { peopleScenes } from './scenes/people'
import { plannerScenes } from './scenes/planner'
import { updateScenes } from './scenes/update'
import { workflowScenes } from './scenes/workflow'

const scenes = {
  ...archiveScenes,
  ...chatScenes,
  ...helpScenes,
  ...mindMapGuideScenes,
  ...mindMapScenes,
  ...peopleScenes,
  ...plannerScenes,
  ...updateScenes,
  ...workflowScenes,
}
for (const [name, scene] of Object.entries(scenes)) {
  const path = `assets/animations/${name}.json`
  mkdirSync(dirname(path), { recursive: true })
  writeFileSync(path, writeScene(scene))
}
