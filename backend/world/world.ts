/** What calls can change; everything else of the sample world is constant. */
export type World = {
  createdAt: number
}

export function createWorld(): World {
  return { createdAt: Date.now() }
}
