/** What the app's line drawings are made of. */
export {
  Circle,
  default as Svg,
  Defs,
  LinearGradient,
  Path,
  Pattern,
  Rect,
  Stop,
} from 'react-native-svg'
