import { pickText, type LangText, type ServiceLanguage } from '../world/texts'

/** The form of replies from the member service, the push back end and both gateways. */
export type Envelope = { status: string; message: string[]; content: unknown }

/** A refusal: a code for the app, and a text for people. */
export type Refusal = { status: string; text: LangText }

export function isRefusal(answer: unknown): answer is Refusal {
  return typeof answer === 'object' && answer !== null && 'status' in answer && 'text' in answer
}

export function success(content: unknown = null): Envelope {
  return { status: 'S000', message: [''], content }
}

export function refusal({ status, text }: Refusal, language: ServiceLanguage): Envelope {
  return { status, message: [pickText(text, language)], content: null }
}

export const refusals = {
  badInput: {
    status: 'F400',
    text: {
      en: 'Some details are missing or invalid. Please check and try again.',
      tc: '資料不全或格式有誤，請檢查後再試。',
      sc: '信息不全或格式有误，请检查后重试。',
    },
  },
  badKey: {
    status: 'F001',
    text: {
      en: 'This app is not allowed to use the service.',
      tc: '此應用程式未獲授權使用本服務。',
      sc: '此应用未获授权使用本服务。',
    },
  },
  badSignature: {
    status: 'F003',
    text: {
      en: 'The request could not be verified. Please check the time of your phone and try again.',
      tc: '未能核實此要求，請檢查手機時間後再試。',
      sc: '无法核实此请求，请检查手机时间后重试。',
    },
  },
  sessionOver: {
    status: 'F002',
    text: {
      en: 'Your session has expired. Please log in again.',
      tc: '登入已逾時，請重新登入。',
      sc: '登录已过期，请重新登录。',
    },
  },
  notFound: {
    status: 'F404',
    text: {
      en: 'We could not find what you asked for.',
      tc: '找不到相關資料。',
      sc: '找不到相关信息。',
    },
  },
  failure: {
    status: 'F000',
    text: {
      en: 'Something went wrong on our side. Please try again later.',
      tc: '系統發生問題，請稍後再試。',
      sc: '系统出现问题，请稍后重试。',
    },
  },
} satisfies Record<string, Refusal>
