import { digest } from './digest'

export function getTimestamp(): number {
  return Date.now()
}

export function getApiSign(apiKey: string, timestamp: number, token: string): string {
  return digest(`${apiKey}:${timestamp}:${token}`)
}

export function getCPMSSign(apiKey: string, timestamp: number): string {
  return digest(`${apiKey}_${timestamp}`)
}

export function getCommonOctopusSign(apiKey: string, timestamp: number, service: string): string {
  return digest(`${apiKey}-${timestamp}-${service}`)
}

export function getFoodOrderingSign(apiKey: string, timestamp: number): string {
  return getCommonOctopusSign(apiKey, timestamp, 'FOOD_ORDER')
}
