const { withAndroidManifest } = require('expo/config-plugins')

// In the questions that iOS asks before the app gets at the camera or the photos.
const REASONS = {
  en: [
    'Tovra takes photos that you add to tasks, mind maps, whiteboards and chats.',
    'Tovra shows your photos, so that you can add some to tasks, mind maps, whiteboards and chats.',
  ],
  fr: [
    'Tovra prend les photos que vous ajoutez aux tâches, cartes mentales, tableaux blancs et discussions.',
    'Tovra affiche vos photos pour que vous puissiez en ajouter aux tâches, cartes mentales, tableaux blancs et discussions.',
  ],
  ja: [
    'タスク、マインドマップ、ホワイトボード、チャットに追加する写真を撮影するために使用します。',
    'タスク、マインドマップ、ホワイトボード、チャットに追加する写真を選択するために使用します。',
  ],
  ko: [
    '작업, 마인드맵, 화이트보드, 채팅에 추가할 사진을 촬영하는 데 사용합니다.',
    '작업, 마인드맵, 화이트보드, 채팅에 추가할 사진을 선택하는 데 사용합니다.',
  ],
  'zh-Hans': [
    '用于拍摄要添加到任务、思维导图、白板和聊天中的照片。',
    '用于选择要添加到任务、思维导图、白板和聊天中的照片。',
  ],
  'pt-BR': [
    'O Tovra tira as fotos que você adiciona a tarefas, mapas mentais, quadros brancos e chats.',
    'O Tovra mostra suas fotos para que você adicione algumas a tarefas, mapas mentais, quadros brancos e chats.',
  ],
  it: [
    'Tovra scatta le foto che aggiungi ad attività, mappe mentali, lavagne e chat.',
    'Tovra mostra le tue foto, così puoi aggiungerne ad attività, mappe mentali, lavagne e chat.',
  ],
  cy: [
    'Mae Tovra yn tynnu’r lluniau a ychwanegwch at dasgau, mapiau meddwl, byrddau gwyn a sgyrsiau.',
    'Mae Tovra yn dangos eich lluniau, er mwyn i chi ychwanegu rhai at dasgau, mapiau meddwl, byrddau gwyn a sgyrsiau.',
  ],
}

const toReasons = ([NSCameraUsageDescription, NSPhotoLibraryUsageDescription]) => ({
  NSCameraUsageDescription,
  NSPhotoLibraryUsageDescription,
})

/** The camera and the gallery. */
module.exports = (config) => {
  const { ios, android } = config
  const languages = Object.entries(REASONS).map(([language, reasons]) => [
    language,
    { ios: toReasons(reasons) },
  ])
  const permissions = [...(android.permissions ?? []), 'CAMERA']
  const asking = {
    ...config,
    locales: { ...config.locales, ...Object.fromEntries(languages) },
    ios: { ...ios, infoPlist: { ...ios.infoPlist, ...toReasons(REASONS.en) } },
    android: { ...android, permissions },
  }
  return withAndroidManifest(asking, leaveCameraOut)
}

/** With the permission alone, the store would offer the app only to devices that have a camera. */
function leaveCameraOut(file) {
  const { manifest } = file.modResults
  const camera = { 'android:name': 'android.hardware.camera', 'android:required': 'false' }
  manifest['uses-feature'] = [...(manifest['uses-feature'] ?? []), { $: camera }]
  return file
}
