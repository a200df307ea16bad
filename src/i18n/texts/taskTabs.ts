import type { Texts } from '../textRow'

export const taskTabTexts = {
  Notes: { fr: 'Notes', ja: 'メモ', ko: '메모', zh_CN: '备注', pt_BR: 'Notas', it: 'Note', cy: 'Nodiadau' },
  Attach: { fr: 'Fichiers', ja: '添付', ko: '첨부', zh_CN: '附件', pt_BR: 'Anexos', it: 'Allegati', cy: 'Atodi' },
  'Not Found': {
    fr: 'Introuvable',
    ja: '見つかりません',
    ko: '찾을 수 없음',
    zh_CN: '未找到',
    pt_BR: 'Página não encontrada',
    it: 'Pagina non trovata',
    cy: 'Heb ei chanfod',
  },
  'The requested task could not be retrieved. It may have been deleted or your permission to access the task may have changed': {
    fr: 'Impossible d’ouvrir la tâche demandée. Elle a peut-être été supprimée, ou vos droits d’accès ont changé',
    ja: 'タスクを取得できませんでした。削除されたか、アクセス権が変更された可能性があります',
    ko: '요청한 작업을 불러올 수 없습니다. 작업이 삭제되었거나 접근 권한이 변경되었을 수 있습니다',
    zh_CN: '无法获取所请求的任务。该任务可能已被删除，或您的访问权限已更改',
    pt_BR: 'Não foi possível abrir a tarefa solicitada. Ela pode ter sido excluída ou sua permissão de acesso pode ter mudado',
    it: 'Impossibile aprire l’attività richiesta. Potrebbe essere stata eliminata o i tuoi permessi di accesso potrebbero essere cambiati',
    cy: 'Nid oedd modd agor y dasg y gofynnwyd amdani. Efallai ei bod wedi’i dileu, neu fod eich hawl i’w gweld wedi newid',
  },
} satisfies Texts
