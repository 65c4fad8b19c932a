/** A permission that the system asks for. A journey sets `answer` to what the person will tap. */
type Permission = {
  status: 'undetermined' | 'granted' | 'denied'
  answer: 'granted' | 'denied'
}

export const permission = (): Permission => ({ status: 'undetermined', answer: 'granted' })

export const readPermission = ({ status }: Permission) =>
  Promise.resolve({
    status,
    granted: status === 'granted',
    canAskAgain: status !== 'denied',
    expires: 'never',
  })

/** The system asks once, and repeats its answer afterwards. */
export function askPermission(asked: Permission) {
  if (asked.status === 'undetermined') asked.status = asked.answer
  return readPermission(asked)
}
