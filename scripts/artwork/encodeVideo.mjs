// Makes a video of drawn frames, in two formats. It needs ffmpeg (libx264, libvpx) on the PATH.
import { spawn } from 'node:child_process'
import { once } from 'node:events'
import { mkdir, stat } from 'node:fs/promises'
import path from 'node:path'

// Without the colour tags, players guess, and show browns that differ from the screens around the video.
const colors =
  '-vf scale=out_color_matrix=bt709:out_range=tv:flags=accurate_rnd+full_chroma_int -pix_fmt yuv420p ' +
  '-colorspace bt709 -color_primaries bt709 -color_trc bt709 -color_range tv'
const h264 =
  '-c:v libx264 -profile:v baseline -level 4.0 -refs 4 -preset veryslow -tune animation ' +
  '-aq-mode 3 -movflags +faststart'
const vp9 = '-c:v libvpx-vp9 -b:v 0 -row-mt 1'

/**
 * Writes `name`.mp4 and, since free builds of Chromium play no H.264, `name`.webm. `drawFrame` gets the time
 * in seconds and returns the frame's bytes, three for each pixel. A lower `quality` number means a better
 * picture.
 */
export async function encodeVideo({ name, width, height, seconds, quality, drawFrame }) {
  const framesPerSecond = 30
  await mkdir(path.dirname(name), { recursive: true })
  const input = `-v error -y -f rawvideo -pix_fmt rgb24 -s ${width}x${height} -r ${framesPerSecond} -i -`
  const outputs = [`${name}.mp4`, `${name}.webm`]
  const options = [
    ...`${input} ${colors} ${h264} -crf ${quality.mp4}`.split(' '),
    outputs[0],
    ...`${colors} ${vp9} -crf ${quality.webm}`.split(' '),
    outputs[1],
  ]
  const ffmpeg = spawn('ffmpeg', options, { stdio: ['pipe', 'inherit', 'inherit'] })
  const ended = once(ffmpeg, 'close')
  for (let frame = 0; frame < seconds * framesPerSecond; frame++) {
    const pixels = await drawFrame(frame / framesPerSecond)
    if (!ffmpeg.stdin.write(pixels)) await once(ffmpeg.stdin, 'drain')
  }
  ffmpeg.stdin.end()
  const [code] = await ended
  if (code !== 0) throw new Error(`ffmpeg ended with ${code}`)
  for (const output of outputs) {
    console.log(`${path.basename(output)}: ${Math.round((await stat(output)).size / 1000)} KB`)
  }
}
