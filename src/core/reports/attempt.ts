/** Sends a report, and ignores a failure: reports must never disturb what they watch. */
export function attempt(report: () => void) {
  try {
    report()
  } catch {
    // The report is lost; the app goes on.
  }
}
