import { startTestBackend, type TestBackend } from '../../testClient'

let backend: TestBackend
beforeAll(async () => {
  backend = await startTestBackend()
})
afterAll(() => backend.close())

type Session = { showTime: string; ticketUrlTc: string; cinemaId: string; sessionId: string }
type Film = {
  filmId?: string
  title: string
  sessionsGroupedInDate: Record<string, { sessionList: Session[] }[]>
}
type MallFile = { mall: { id: string; movie_url: { en: string } }[] }

test('every cinema lists its films with showings to come, each with a ticket page', async () => {
  const { mall } = await backend.json<MallFile>('/content/mall.json')
  const addresses = mall.map(({ movie_url }) => movie_url.en).filter(Boolean)
  expect(addresses.length).toBeGreaterThan(2)

  for (const address of addresses) {
    const { results } = await backend.json<{ results: Film[] }>(new URL(address).pathname)
    const showings = results.flatMap(film =>
      Object.entries(film.sessionsGroupedInDate).flatMap(([date, [group]]) =>
        group!.sessionList.map(session => ({ date, film, ...session })),
      ),
    )
    const playing = new Set(showings.map(({ film }) => film))
    expect(results.filter(film => !playing.has(film)).every(film => !film.filmId)).toBe(true)
    expect(playing.size).toBeGreaterThan(1)
    expect(showings.filter(({ showTime }) => new Date(showTime) < new Date())).toEqual([])
    expect(showings.filter(s => s.showTime.slice(0, 10).replaceAll('-', '') !== s.date)).toEqual([])

    const { film, cinemaId, sessionId, ticketUrlTc } = showings.at(-1)!
    const fallback = `/cinema-tickets/chi/ticketing/overview?cid=${cinemaId}&sid=${sessionId}`
    const page = ticketUrlTc.replace(backend.origin, '') || fallback
    expect(await (await backend.call(page)).text()).toContain(`<h1>${film.title}`)
  }
})
