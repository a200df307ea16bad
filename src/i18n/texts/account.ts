/*
 * Supplies a heading for error messages, worded for one error or for several. Two-item arrays hold
 * the singular, then the plural; Welsh names its forms, while Japanese, Korean and Chinese need
 * one string.
 */
import type { Texts } from '../textRow'

export const accountTexts = {
  'The following error occurred': {
    en: ['The following error occurred', 'The following errors occurred'],
    fr: ['L’erreur suivante s’est produite', 'Les erreurs suivantes se sont produites'],
    ja: '次のエラーが発生しました',
    ko: '다음 오류가 발생했습니다',
    zh_CN: '发生以下错误',
    pt_BR: ['Ocorreu o seguinte erro', 'Ocorreram os seguintes erros'],
    it: ['Si è verificato il seguente errore', 'Si sono verificati i seguenti errori'],
    cy: { one: 'Digwyddodd y gwall canlynol', other: 'Digwyddodd y gwallau canlynol' },
  },
} satisfies Texts
