import { createBottomTabNavigator } from '@react-navigation/bottom-tabs'
import { NavigationContainer } from '@react-navigation/native'
import { createNativeStackNavigator } from '@react-navigation/native-stack'
import { registerRootComponent } from 'expo'
import { useState } from 'react'
import { Pressable, Text } from 'react-native'

// The smallest possible app with these navigation libraries, with which the real one is compared.
const Stack = createNativeStackNavigator()
const Tabs = createBottomTabNavigator()

function Screen() {
  const [isChecked, setIsChecked] = useState(false)
  return (
    <Pressable role="checkbox" aria-checked={isChecked} onPress={() => setIsChecked(!isChecked)}>
      <Text>Empty</Text>
    </Pressable>
  )
}

const Pages = () => (
  <Tabs.Navigator>
    <Tabs.Screen name="Page" component={Screen} />
  </Tabs.Navigator>
)

registerRootComponent(() => (
  <NavigationContainer>
    <Stack.Navigator>
      <Stack.Screen name="Pages" component={Pages} />
    </Stack.Navigator>
  </NavigationContainer>
))
