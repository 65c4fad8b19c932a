import { localDatabase, startEmptyDatabase } from '@/core/database/localDatabase'
import { notificationDBHelper } from './notificationDBHelper'

const { deleteNotification, fetchNotifications, markAsRead, saveNotification } =
  notificationDBHelper

const titles = (start = 0, end = 20) =>
  fetchNotifications(start, end).notifications.map(({ title }) => title)

beforeEach(() => {
  jest.useFakeTimers({ now: new Date('2026-08-06T09:41:00') })
  startEmptyDatabase()
})
afterEach(() => jest.useRealTimers())

test('pages hold the newest messages first, also those of one millisecond', () => {
  saveNotification('First', 'a')
  saveNotification('Second', 'b')
  jest.advanceTimersByTime(1)
  saveNotification('Third', 'c')
  expect(titles()).toEqual(['Third', 'Second', 'First'])
  expect(titles(2, 4)).toEqual(['First'])
  expect(fetchNotifications(3, 6)).toEqual({ totalItems: 3, notifications: [], unreadCount: 3 })
})

test('half a message is kept, an empty one is not', () => {
  saveNotification('Title', undefined)
  saveNotification(undefined, 'Body')
  saveNotification(undefined, '')
  const { notifications } = fetchNotifications(0, 20)
  expect(notifications.map(({ title, body }) => [title, body])).toEqual([
    ['', 'Body'],
    ['Title', ''],
  ])
})

test('a message is read once, and what is not there is no failure', () => {
  saveNotification('First', 'a')
  saveNotification('Second', 'b')
  const [second, first] = fetchNotifications(0, 20).notifications
  markAsRead(first!.id)
  markAsRead(first!.id)
  expect(notificationDBHelper.fetchUnreadNotificationCount()).toBe(1)
  deleteNotification(second!.id)
  deleteNotification(second!.id)
  markAsRead(second!.id)
  expect(fetchNotifications(0, 20)).toMatchObject({ totalItems: 1, unreadCount: 0 })
})

test('a change that is not stored fails', () => {
  saveNotification('First', 'a')
  const id = fetchNotifications(0, 20).notifications[0]!.id
  jest.spyOn(localDatabase.current(), 'write').mockImplementation(() => {
    throw new Error('full')
  })
  expect(() => deleteNotification(id)).toThrow('full')
  expect(() => markAsRead(id)).toThrow('full')
})
