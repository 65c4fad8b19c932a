/** Whether an address is a link of the app itself; the case of its letters varies. */
export const isAppLink = (url: string) => /^dizeveredid:/i.test(url)
