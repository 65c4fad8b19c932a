import { useState } from 'react'
import { StyleSheet } from 'react-native'
import { BarCode } from '@/ui/codes/BarCode'
import { QrCode } from '@/ui/codes/QrCode'
import { TextField } from '@/ui/fields/TextField'
import { KitPiece, KitSection } from './KitSection'

export function CodesSection() {
  const [value, setValue] = useState('80426173')
  return (
    <KitSection title="Codes" note="black on white">
      <TextField label="What the codes hold" value={value} onChangeText={setValue} />
      <KitPiece name="QrCode" isFramed style={styles.paper}>
        <QrCode value={value} />
      </KitPiece>
      <KitPiece name="BarCode" note="CODE128, as wide as its place" isFramed style={styles.paper}>
        <BarCode value={value} />
      </KitPiece>
    </KitSection>
  )
}

const styles = StyleSheet.create({ paper: { alignItems: 'center', padding: 20 } })
