/** Chinese names begin with the surname, and have no blank. */
export const getFullName = (firstName = '', lastName = ''): string =>
  (/[a-z]/i.test(firstName + lastName) ? `${firstName} ${lastName}` : lastName + firstName).trim()
