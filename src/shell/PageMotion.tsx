import type { NativeStackNavigationOptions } from '@react-navigation/native-stack'
import type { ReactElement } from 'react'

export type PageMotionProps = {
  options: NativeStackNavigationOptions
  children: ReactElement
}

/** Round each page of a stack. Phones move their pages by themselves. */
export const PageMotion = ({ children }: PageMotionProps) => children
