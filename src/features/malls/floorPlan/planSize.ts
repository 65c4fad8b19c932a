/** How wide a plan is drawn at zoom 1, in points. */
const PLAN_WIDTH = 1500

/** The size at which a picture is drawn. The factor is rounded, and so are most widths a little off. */
export function toPlanSize(width: number, height: number) {
  const factor = Math.round((PLAN_WIDTH / width) * 100) / 100
  return { width: width * factor, height: height * factor }
}
