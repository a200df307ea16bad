import { getOnboardingSteps, getOnboardingStepsCount, ONBOARDING_STEPS } from './onboardingSteps'

/** The steps of a sign-up that the service keeps in a user's `signupStep`. */
export const SIGNUP_STEPS = {
  ACCOUNT_CREATION: 'ACCOUNT_CREATION',
  DATA_COLLECTION: 'DATA_COLLECTION',
  EDU_EMAIL_CONFIRMATION: 'EDU_EMAIL_CONFIRMATION',
  EMAIL_CONFIRMATION: 'EMAIL_CONFIRMATION',
  JOIN_TEAM: 'JOIN_TEAM',
  PARTNER_TERMS_AGREEMENT: 'PARTNER_TERMS_AGREEMENT',
} as const

const STAGES = {
  COMPANY_DETAILS: 'COMPANY_DETAILS',
  EDUCATION_TYPE: 'EDUCATION_TYPE',
  EDUCATOR_DETAILS: 'EDUCATOR_DETAILS',
  EMAIL_CONFIRMATION: 'EMAIL_CONFIRMATION',
  STUDENT_DETAILS: 'STUDENT_DETAILS',
  USAGE_TYPE: 'USAGE_TYPE',
  JOIN_TEAM: 'JOIN_TEAM',
  PARTNER_TERMS_AGREEMENT: 'PARTNER_TERMS_AGREEMENT',
} as const

const USAGE_TYPES = {
  EDUCATOR: 'EDUCATOR',
  PERSONAL: 'PERSONAL',
  STUDENT: 'STUDENT',
  WORK: 'WORK',
} as const

const COMPANY_TYPES = {
  ARCHITECTURE: 'Architecture',
  AUTOMOTIVE: 'Automotive',
  BANKING: 'Banking',
  COMPUTERS_AND_IT: 'Computers and I.T.',
  CONSTRUCTION: 'Construction',
  FINANCE_OR_ACCOUNTING: 'Finance/Accountancy',
  GOVERNMENT: 'Government',
  HEALTH: 'Health',
  HUMAN_RESOURCES: 'Human Resources',
  LEGAL: 'Legal',
  MANUFACTURING: 'Manufacturing',
  MARKETING: 'Marketing',
  MEDIA: 'Media',
  NON_PROFIT: 'Non-profit',
  RETAIL: 'Retail',
  TRANSPORT: 'Transport',
} as const

const COMPANY_SIZES = ['1-5', '6-10', '11-50', '51-250', '251-1000', '1000+'] as const

const TEAM_SIZES = [1, 5, 10, 20, 40, 60, 100] as const

/** What the service and its clients call the parts of a sign-up, and the first steps after it. */
export const SignupConstants = {
  COMPANY_SIZES,
  TEAM_SIZES,
  COMPANY_TYPES,
  USAGE_TYPES,
  STAGES,
  SIGNUP_STEPS,
  ONBOARDING_STEPS,
  getOnboardingSteps,
  getOnboardingStepsCount,
} as const
