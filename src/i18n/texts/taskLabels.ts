import type { Texts } from '../textRow'

/** The values that a task can have for its status, importance, urgency, effort and zone. */
export const taskLabelTexts = {
  'Not Started': { fr: 'Non commencé', ja: '未着手', ko: '시작 전', zh_CN: '未开始', pt_BR: 'Não iniciado', it: 'Non iniziato', cy: 'Heb ddechrau' },
  'In Progress': { fr: 'En cours', ja: '進行中', ko: '진행 중', zh_CN: '进行中', pt_BR: 'Em andamento', it: 'In corso', cy: 'Ar y gweill' },
  Completed: { fr: 'Terminé', ja: '完了', ko: '완료', zh_CN: '已完成', pt_BR: 'Concluído', it: 'Completato', cy: 'Wedi’i gwblhau' },
  'On Hold': { fr: 'En attente', ja: '保留中', ko: '보류 중', zh_CN: '已搁置', pt_BR: 'Em espera', it: 'In sospeso', cy: 'Wedi’i oedi' },
  Archived: { fr: 'Archives', ja: 'アーカイブ済み', ko: '보관됨', zh_CN: '已归档', pt_BR: 'Arquivado', it: 'In archivio', cy: 'Wedi’i archifo' },

  Normal: { fr: 'Normal', ja: '普通', ko: '보통', zh_CN: '普通', pt_BR: 'Normal', it: 'Normale', cy: 'Arferol' },
  Important: { fr: 'Important', ja: '重要', ko: '중요', zh_CN: '重要', pt_BR: 'Alta', it: 'Alta', cy: 'Pwysig' },
  'Very Important': { fr: 'Très important', ja: '非常に重要', ko: '매우 중요', zh_CN: '非常重要', pt_BR: 'Muito alta', it: 'Molto alta', cy: 'Pwysig iawn' },
  Urgent: { fr: 'Urgent', ja: '緊急', ko: '긴급', zh_CN: '紧急', pt_BR: 'Urgente', it: 'Urgente', cy: 'Brys' },
  'Very Urgent': { fr: 'Très urgent', ja: '非常に緊急', ko: '매우 긴급', zh_CN: '非常紧急', pt_BR: 'Muito urgente', it: 'Molto urgente', cy: 'Brys iawn' },
  Small: { fr: 'Petit', ja: '小', ko: '소', zh_CN: '小', pt_BR: 'Pequeno', it: 'Piccolo', cy: 'Bach' },
  Large: { fr: 'Grand', ja: '大', ko: '대', zh_CN: '大', pt_BR: 'Grande', it: 'Grande', cy: 'Mawr' },

  // The zones of My Planner
  Now: { fr: 'Maintenant', ja: '今すぐ', ko: '지금', zh_CN: '现在', pt_BR: 'Agora', it: 'Adesso', cy: 'Nawr' },
  Next: { fr: 'Ensuite', ja: '次', ko: '다음', zh_CN: '接下来', pt_BR: 'A seguir', it: 'Dopo', cy: 'Nesaf' },
  Soon: { fr: 'Bientôt', ja: '近日中', ko: '곧', zh_CN: '稍后', pt_BR: 'Em breve', it: 'Presto', cy: 'Cyn bo hir' },
  Unplanned: { fr: 'Non planifié', ja: '未定', ko: '계획 없음', zh_CN: '未计划', pt_BR: 'Não planejado', it: 'Non pianificato', cy: 'Heb ei gynllunio' },
} satisfies Texts
