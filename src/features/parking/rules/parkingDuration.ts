const inTwoDigits = (figure: number) => String(figure).padStart(2, '0')

/** Minutes as "01:30". A day has more than 24 hours here: 1500 are "25:00". */
export const toParkingDuration = (minutes: number) =>
  `${inTwoDigits(Math.floor(minutes / 60))}:${inTwoDigits(Math.floor(minutes % 60))}`
