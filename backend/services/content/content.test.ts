import { existsSync } from 'node:fs'
import { join } from 'node:path'
import { startTestBackend, type TestBackend } from '../../testClient'

let backend: TestBackend
beforeAll(async () => {
  backend = await startTestBackend()
})
afterAll(() => backend.close())

type Unit = { shop_unit: string; floor_id: number }
type Shop = { id: number; newShop: string; offline_date: string; shopUnits: Unit[] }
type MallDetail = { floorplan: { id: number; phaseId: number }[]; shop: Shop[] }
type Mall = { id: string; phase: { phase_id: number }[] }

test('every mall has its own file, shops of their own, and pictures that exist', async () => {
  const { mall } = await backend.json<{ mall: Mall[] }>('/content/mall.json')
  const files = await Promise.all(
    mall.map(({ id }) => backend.json<MallDetail>(`/content/${id}.json`)),
  )
  const shopIds = files.flatMap(file => file.shop.map(({ id }) => id))
  expect(new Set(shopIds).size).toBe(shopIds.length)
  expect(files.every(file => file.shop.length > 0)).toBe(true)

  // Every floor refers to a phase of its mall by the same number.
  files.forEach(({ floorplan }, index) => {
    const phases = mall[index]!.phase.map(({ phase_id }) => phase_id)
    expect(floorplan.filter(({ phaseId }) => !phases.includes(phaseId))).toEqual([])
  })

  const text = JSON.stringify([mall, files])
  const pictures = [...text.matchAll(/\/pictures\/([\w-]+\/[\w-]+)\.(?:jpg|png)/g)]
  const missing = pictures
    .map(([, name]) => join(__dirname, '../../world/pictures', `${name}.svg`))
    .filter(file => !existsSync(file))
  expect(pictures.length).toBeGreaterThan(100)
  expect(missing).toEqual([])
})

test('the shops exercise the rules of the directory', async () => {
  const solanePlace = await backend.json<MallDetail>('/content/5.json')
  const floors = solanePlace.floorplan.map(({ id }) => id)
  const hasNoFloor = ({ shopUnits }: Shop) => !floors.includes(shopUnits[0]!.floor_id)
  expect(solanePlace.shop.filter(hasNoFloor)).toHaveLength(1)
  expect(solanePlace.shop.filter(({ offline_date }) => offline_date !== '')).toHaveLength(2)
  const nimbra = await backend.json<MallDetail>('/content/29.json')
  expect(nimbra.shop.filter(({ newShop }) => newShop === '1')).toHaveLength(12)
  expect((await backend.call('/content/1.json')).status).toBe(404)
})
