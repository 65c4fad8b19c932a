import { colors } from './theme'

function luminance(color: string): number {
  const [red, green, blue] = [1, 3, 5].map(start => {
    const channel = parseInt(color.slice(start, start + 2), 16) / 255
    return channel <= 0.04045 ? channel / 12.92 : ((channel + 0.055) / 1.055) ** 2.4
  }) as [number, number, number]
  return 0.2126 * red + 0.7152 * green + 0.0722 * blue
}

type Color = keyof typeof colors
const light: Color[] = ['surface', 'ground', 'tint']
test.each<{ words: Color; grounds: Color[] }>([
  ...(['goldText', 'brown', 'ink', 'text', 'quiet'] as const).map(words => ({
    words,
    grounds: light,
  })),
  ...(['error', 'warning', 'owed', 'success', 'info'] as const).map(words => ({
    words,
    grounds: light,
  })),
  { words: 'brown', grounds: ['gold', 'deepGold'] },
  { words: 'text', grounds: ['disabled'] },
  { words: 'surface', grounds: ['brown', 'cancel', 'bronze', 'warning'] },
])('$words can be read on $grounds', ({ words, grounds }) => {
  for (const ground of grounds) {
    const [dark, bright] = [luminance(colors[words]), luminance(colors[ground])].sort(
      (a, b) => a - b,
    )
    expect((bright! + 0.05) / (dark! + 0.05)).toBeGreaterThanOrEqual(4.5)
  }
})
