import type { Calendar } from './calendar'
import { saveFile } from './saveFile.web'

/** Commas and the like separate the fields of a calendar file. */
const escape = (text: string) => text.replace(/[\\;,]/g, '\\$&').replace(/\r?\n/g, '\\n')

const toStamp = (date: string) => date.replace(/[-:]|\.\d+/g, '')

/** A browser has no calendar, so this downloads a file that the system's calendar can open. */
export const calendar: Calendar = {
  addEntry({ title, startDate, endDate, location }) {
    const lines = [
      'BEGIN:VCALENDAR',
      'VERSION:2.0',
      'PRODID:-//Qelo//The Vantor//EN',
      'BEGIN:VEVENT',
      `UID:${toStamp(startDate)}-${encodeURIComponent(title)}`,
      `DTSTAMP:${toStamp(new Date().toISOString())}`,
      `DTSTART:${toStamp(startDate)}`,
      `DTEND:${toStamp(endDate)}`,
      `SUMMARY:${escape(title)}`,
      `LOCATION:${escape(location)}`,
      'END:VEVENT',
      'END:VCALENDAR',
      '',
    ]
    saveFile(new File([lines.join('\r\n')], 'event.ics', { type: 'text/calendar' }))
    return Promise.resolve('done')
  },
}
