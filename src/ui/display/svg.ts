/** The elements of the app's line drawings. */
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
