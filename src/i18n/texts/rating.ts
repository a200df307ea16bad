/*
 * Supplies the words of a prompt that asks the user to rate the app in the Google Play Store: a
 * title, the request and a refusal.
 */
import type { Texts } from '../textRow'

/**
 * The pair <1>…</1> marks the app's name in the long text, and each translation must keep it with
 * the same number as the key. Its place is free: Japanese and Korean open with it, the others have
 * it mid-sentence. Brazilian Portuguese declines with "not now" rather than "no thanks".
 */
export const ratingTexts = {
  'Rate Tovra?': {
    fr: 'Noter Tovra ?',
    ja: 'Tovraを評価しますか？',
    ko: 'Tovra를 평가하시겠습니까?',
    zh_CN: '为 Tovra 评分？',
    pt_BR: 'Avaliar o Tovra?',
    it: 'Vuoi valutare Tovra?',
    cy: 'Rhoi sgôr i Tovra?',
  },
  'We would love to know what you think about the <1>Tovra</1> app! Please rate us and share a review in the Google Play Store': {
    fr: 'Nous aimerions savoir ce que vous pensez de l’application <1>Tovra</1> ! Notez-nous et partagez un avis sur le Google Play Store',
    ja: '<1>Tovra</1>アプリのご感想をお聞かせください。Google Playストアで評価とレビューをお願いします',
    ko: '<1>Tovra</1> 앱에 대한 의견을 듣고 싶습니다! Google Play 스토어에서 평가와 리뷰를 남겨 주세요',
    zh_CN: '我们很想知道您对 <1>Tovra</1> 应用的看法！请在 Google Play 商店为我们评分并分享评价',
    pt_BR: 'Queremos saber o que você acha do app <1>Tovra</1>! Avalie e deixe um comentário na Google Play Store',
    it: 'Ci piacerebbe sapere cosa pensi dell’app <1>Tovra</1>! Valutaci e lascia una recensione sul Google Play Store',
    cy: 'Byddem wrth ein bodd yn gwybod eich barn am ap <1>Tovra</1>! Rhowch sgôr ac adolygiad yn y Google Play Store',
  },
  'No Thanks': {
    fr: 'Non merci',
    ja: 'いいえ、結構です',
    ko: '아니요',
    zh_CN: '不用了',
    pt_BR: 'Agora não',
    it: 'No, grazie',
    cy: 'Dim diolch',
  },
} satisfies Texts
