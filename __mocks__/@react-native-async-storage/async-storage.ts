// The package needs a phone or a browser; its own mock keeps the texts in memory.
import fake from '@react-native-async-storage/async-storage/jest/async-storage-mock'

export default fake
