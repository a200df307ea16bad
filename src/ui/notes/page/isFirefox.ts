export const IS_FIREFOX = CSS.supports('-moz-appearance', 'none')
