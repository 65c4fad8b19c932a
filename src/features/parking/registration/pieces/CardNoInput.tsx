import { type Ref, useImperativeHandle, useState } from 'react'
import { type KeyboardTypeOptions, StyleSheet, View } from 'react-native'
import { AppText } from '@/ui/display/AppText'
import { FieldGroup } from '@/ui/fields/FieldGroup'
import { TextField } from '@/ui/fields/TextField'
import { colors } from '@/ui/theme'

export type CardNoInputHandle = {
  /** The text as typed. */
  getInputValue: () => string
  /** The digit in brackets at the end of an Octopus card's number. */
  getCheckDigit: () => string
}

type CardNoInputProps = {
  caption: string
  isOctopus?: boolean
  maxLength?: number
  keyboardType?: KeyboardTypeOptions
  inputErrorText?: string | null
  ref?: Ref<CardNoInputHandle>
}

const toCheckDigit = (typed: string) => typed.replace(/[^A-Za-z0-9:]/g, '').toUpperCase()

/** A field for a number plate, or for the number of an Octopus card with its check digit. */
export function CardNoInput({
  caption,
  isOctopus = false,
  maxLength,
  keyboardType,
  inputErrorText,
  ref,
}: CardNoInputProps) {
  const [value, setValue] = useState('')
  const [checkDigit, setCheckDigit] = useState('')
  useImperativeHandle(ref, () => ({
    getInputValue: () => value,
    getCheckDigit: () => checkDigit,
  }))

  const field = {
    keyboardType,
    isWrong: Boolean(inputErrorText),
    autoCapitalize: 'characters',
    autoCorrect: false,
    autoComplete: 'off',
  } as const
  return (
    <FieldGroup label={caption} error={inputErrorText ?? undefined}>
      <View style={styles.row}>
        <TextField
          {...field}
          label={caption}
          value={value}
          onChangeText={setValue}
          maxLength={maxLength}
          style={styles.number}
        />
        {isOctopus && (
          <>
            <Bracket text="(" />
            <TextField
              {...field}
              label={`${caption} ( )`}
              value={checkDigit}
              onChangeText={typed => setCheckDigit(toCheckDigit(typed))}
              maxLength={1}
              isCentred
              style={styles.checkDigit}
            />
            <Bracket text=")" />
          </>
        )}
      </View>
    </FieldGroup>
  )
}

const Bracket = ({ text }: { text: string }) => (
  <AppText look="itemHeading" weight="light" aria-hidden style={styles.bracket}>
    {text}
  </AppText>
)

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  number: { flex: 1 },
  checkDigit: { width: 48 },
  bracket: { color: colors.text },
})
