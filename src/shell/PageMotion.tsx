import type { NativeStackNavigationOptions } from '@react-navigation/native-stack'
import type { ReactElement } from 'react'

export type PageMotionProps = {
  options: NativeStackNavigationOptions
  children: ReactElement
}

/** Wraps each page of a stack. Phones animate their pages themselves. */
export const PageMotion = ({ children }: PageMotionProps) => children
