import { useEffect, useState } from 'react'
import { FlatList, StyleSheet, Text, View } from 'react-native'
import { buildSettings } from '@/core/buildSettings'

type Mall = { id: number; mall_name: { en: string } }

export function App() {
  const [malls, setMalls] = useState<Mall[] | null>(null)
  const [hasFailed, setHasFailed] = useState(false)

  useEffect(() => {
    fetch(`${buildSettings.API_BASE_URL}mall.json`)
      .then(reply => reply.json() as Promise<{ mall: Mall[] }>)
      .then(file => setMalls(file.mall))
      .catch(() => setHasFailed(true))
  }, [])

  return (
    <View style={styles.screen}>
      {hasFailed && <Text>The malls could not be loaded.</Text>}
      <FlatList
        data={malls ?? []}
        keyExtractor={mall => String(mall.id)}
        renderItem={({ item }) => <Text style={styles.mall}>{item.mall_name.en}</Text>}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1, paddingTop: 60, paddingHorizontal: 16 },
  mall: { fontSize: 17, paddingVertical: 12 },
})
