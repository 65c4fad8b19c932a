/** The width of a plan at zoom 1, in points. */
const PLAN_WIDTH = 1500

/** The size at which a picture is drawn. As the factor is rounded, the width may be slightly different. */
export function toPlanSize(width: number, height: number) {
  const factor = Math.round((PLAN_WIDTH / width) * 100) / 100
  return { width: width * factor, height: height * factor }
}
