export type LanguageInfo = {
  /** The language's own name for itself. */
  label: string
  locale: LanguageCode
  countryCode: string
  /** Between whole numbers and their fractions. */
  decimalSign: '.' | ','
  /** What this language writes in place of an English date pattern. */
  dateFormats?: Readonly<Record<string, string>>
  /** January first. */
  monthNames?: readonly string[]
  /** Offered in internal builds only. */
  internal?: boolean
}

export type LanguageCode = 'en' | 'cy' | 'fr' | 'ja' | 'ko' | 'zh_CN' | 'pt_BR' | 'it'

const japaneseDateFormats = {
  'hh:mm a': 'HH:mm',
  MMM: 'M月',
  'D MMM': 'M月D日',
  'D MMM YYYY': 'LL',
  'D MMM YYYY HH:mm': 'LLL',
  'D MMM YYYY h:mma': 'LLL',
  'D MMM HH:mm': 'M月D日 HH:mm',
  'D MMM h:mma': 'M月D日 HH:mm',
  'Do MMM': 'M月D日',
  'Do MMM YYYY': 'LL',
  'Do MMM YYYY HH:mm': 'LLL',
  'Do MMM YYYY hh:mm a': 'LLL',
  'Do MMM HH:mm': 'M月D日 HH:mm',
  'Do MMM hh:mm a': 'M月D日 HH:mm',
  'Do MMMM YYYY': 'LL',
  'dddd Do MMMM': 'M月D日(ddd)',
  'dddd Do MMMM YYYY': 'YYYY年M月D日(ddd)',
  'dddd, D MMMM YYYY': 'YYYY年M月D日(dddd)',
  'MMMM, YYYY': 'YYYY年M',
  'HH:mm, D MMM YYYY': 'LLL',
  'hh:mm a, D MMM YYYY': 'LLL',
  'DD/MM/YY': 'L',
}

const koreanDateFormats = {
  'HH:mm': 'LT',
  'hh:mm a': 'LT',
  'D MMM': 'MMM Do',
  'D MMM YYYY': 'LL',
  'D MMM YYYY HH:mm': 'LLL',
  'D MMM YYYY h:mma': 'LLL',
  'D MMM HH:mm': 'MMM Do A h:mm',
  'D MMM h:mma': 'MMM Do A h:mm',
  'Do MMM': 'MMM Do',
  'Do MMM YYYY': 'LL',
  'Do MMM YYYY HH:mm': 'YYYY년 MMM Do A h:mm',
  'Do MMM YYYY hh:mm a': 'YYYY년 MMM Do A h:mm',
  'Do MMM HH:mm': 'MMM Do A h:mm',
  'Do MMM hh:mm a': 'MMM Do A h:mm',
  'Do MMMM YYYY': 'LL',
  'dddd Do MMMM': 'MMMM Do dddd',
  'dddd Do MMMM YYYY': 'YYYY년 MMMM Do dddd',
  'dddd, D MMMM YYYY': 'YYYY년 MMMM D dddd',
  'MMMM, YYYY': 'YYYY년 MMMM',
  'HH:mm, D MMM YYYY': 'LLL',
  'hh:mm a, D MMM YYYY': 'LLL',
  'DD/MM/YY': 'YY/MM/DD',
}

const chineseDateFormats = {
  'D MMM': 'M月D日',
  'D MMM YYYY': 'LL',
  'D MMM YYYY HH:mm': 'YYYY年M月D日 HH:mm',
  'D MMM YYYY h:mma': 'YYYY年M月D日 HH:mm',
  'D MMM HH:mm': 'M月D日 HH:mm',
  'D MMM h:mma': 'M月D日 HH:mm',
  'Do MMM': 'M月D日',
  'Do MMM YYYY': 'LL',
  'Do MMM YYYY HH:mm': 'YYYY年M月D日 HH:mm',
  'Do MMM YYYY hh:mm a': 'YYYY年M月D日 HH:mm',
  'Do MMM HH:mm': 'M月D日 HH:mm',
  'Do MMM hh:mm a': 'M月D日 HH:mm',
  'Do MMMM YYYY': 'LL',
  'dddd Do MMMM': 'M月D日ddd',
  'dddd Do MMMM YYYY': 'YYYY年M月D日ddd',
  'dddd, D MMMM YYYY': 'YYYY年M月D日ddd',
  'MMMM, YYYY': 'YYYY年M',
  'HH:mm, D MMM YYYY': 'YYYY年M月D日, HH:mm',
  'hh:mm a, D MMM YYYY': 'YYYY年M月D日, HH:mm',
  'DD/MM/YY': 'L',
}

const numberedMonths = Array.from({ length: 12 }, (_, month) => `${month + 1}月`)

/** Every list of languages keeps this order. */
export const languages: Readonly<Record<LanguageCode, LanguageInfo>> = {
  en: { label: 'English', locale: 'en', countryCode: 'US', decimalSign: '.' },
  cy: { label: 'Cymraeg', locale: 'cy', countryCode: 'GB', decimalSign: '.' },
  fr: { label: 'Français', locale: 'fr', countryCode: 'FR', decimalSign: ',' },
  ja: {
    label: '日本語',
    locale: 'ja',
    countryCode: 'JP',
    decimalSign: '.',
    dateFormats: japaneseDateFormats,
    monthNames: numberedMonths,
  },
  ko: {
    label: '한국어',
    locale: 'ko',
    countryCode: 'KR',
    decimalSign: '.',
    dateFormats: koreanDateFormats,
  },
  zh_CN: {
    label: '中文(简体)',
    locale: 'zh_CN',
    countryCode: 'CN',
    decimalSign: '.',
    dateFormats: chineseDateFormats,
    monthNames: numberedMonths,
  },
  pt_BR: { label: 'Português (Brasil)', locale: 'pt_BR', countryCode: 'BR', decimalSign: ',' },
  it: { label: 'Italiano', locale: 'it', countryCode: 'IT', decimalSign: ',' },
}
