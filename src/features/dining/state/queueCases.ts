import { addRequestCases } from '@/core/requestCases'
import { type Builder, initialState } from './diningState'
import * as queue from './queueActions'
import { addReminders } from './reminderCases'

export function addQueueCases(builder: Builder) {
  // The form repeats this request, and keeping the error avoids that the same one counts as new.
  addRequestCases(builder, queue.queueDetail, 'ticketNowDetailData', initialState, {
    keepsError: 'whileLoading',
  })
  const ofCheck = ['hasDuplicatedTicket', 'currentQueueId'] as const
  addRequestCases(builder, queue.ticketCheck, ofCheck, initialState)
  addRequestCases(builder, queue.ticketSubmission, 'ticketSubmitResult', initialState)
  builder.addCase(queue.clearTicketSubmission, state => ({ ...state, ticketSubmitResult: null }))
  addReminders(builder, queue.queueReminders, queue.setQueueReminders)
}
