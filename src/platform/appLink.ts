/** Whether an address is one of the app's own links, which come in several spellings. */
export const isAppLink = (url: string) => /^dizeveredid:/i.test(url)
