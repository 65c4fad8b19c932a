/** Makes a report, if it can: reports never get in the way of what they watch. */
export function attempt(report: () => void) {
  try {
    report()
  } catch {
    // The report is lost; the app goes on.
  }
}
