import type { ComponentProps } from 'react'
import { QuantityStepper } from '@/ui/fields/QuantityStepper'

type QuantityPickerProps = Omit<
  ComponentProps<typeof QuantityStepper>,
  'onIncrease' | 'onDecrease'
> & { updateQuantity: (quantity: number) => void }

export const QuantityPicker = ({ updateQuantity, ...stepper }: QuantityPickerProps) => (
  <QuantityStepper {...stepper} onIncrease={updateQuantity} onDecrease={updateQuantity} />
)
