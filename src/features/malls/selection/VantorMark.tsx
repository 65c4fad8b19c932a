import { Path, Svg } from '@/ui/display/svg'

export function VantorMark({ size }: { size: number }) {
  return (
    <Svg width={size} height={size} viewBox="0 0 48 48" aria-hidden>
      <Path d="M5 13h8.8L24 33.4V43h-4.2z" fill="#A47B39" />
      <Path d="M43 13h-8.8L24 33.4V43h4.2z" fill="#C9AC7D" />
      <Path
        d="M24 6.5c.8 4.5 2.9 6.6 7.4 7.4-4.5.8-6.6 2.9-7.4 7.4-.8-4.5-2.9-6.6-7.4-7.4 4.5-.8 6.6-2.9 7.4-7.4z"
        fill="#A47B39"
      />
    </Svg>
  )
}
