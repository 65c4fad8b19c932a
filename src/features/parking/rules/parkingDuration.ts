const inTwoDigits = (figure: number) => String(figure).padStart(2, '0')

/** Minutes as "01:30". The hours can exceed 24: 1500 minutes are "25:00". */
export const toParkingDuration = (minutes: number) =>
  `${inTwoDigits(Math.floor(minutes / 60))}:${inTwoDigits(Math.floor(minutes % 60))}`
