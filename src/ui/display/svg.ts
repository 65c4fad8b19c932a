/** What the app's line drawings are made of. */
export {
  Circle,
  default as Svg,
  Defs,
  LinearGradient,
  Mask,
  Path,
  Pattern,
  Rect,
  Stop,
} from 'react-native-svg'
