/** There is only one way to match each text, so even long texts are tested fast. */
const email = /^\w+(?:[.-]\w+)*@\w+(?:[.-]\w+)*\.\w{2,3}$/

export const validateEmail = (text: string) => email.test(text)

/** The password rule: only letters and digits, with at least one of each. */
export const containsAlphaNumeric = (text: string) =>
  /^[A-Za-z\d]+$/.test(text) && /[A-Za-z]/.test(text) && /\d/.test(text)

/** Phone numbers by prefix: 86 has 11 digits, 852 and 853 have 8, 886 has 9. */
export const isNumLen11 = (text: string) => /^\d{11}$/.test(text)
export const isNumLen8 = (text: string) => /^\d{8}$/.test(text)
export const isNumLen9 = (text: string) => /^\d{9}$/.test(text)

/** Whether the text begins with a digit. */
export const isNum = (text: string) => /^\d/.test(text)
