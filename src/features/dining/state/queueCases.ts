import * as queue from './queueActions'
import { addReminders, addRequest, asItIs, type Builder } from './requestCases'

export function addQueueCases(builder: Builder) {
  addRequest(
    builder,
    queue.queueDetail,
    ['ticketNowDetailData'],
    ticketNowDetailData => ({ ticketNowDetailData }),
    { keepsError: true },
  )
  addRequest(builder, queue.ticketCheck, ['hasDuplicatedTicket', 'currentQueueId'], asItIs)
  addRequest(builder, queue.ticketSubmission, ['ticketSubmitResult'], ticketSubmitResult => ({
    ticketSubmitResult,
  }))
  builder.addCase(queue.clearTicketSubmission, state => ({ ...state, ticketSubmitResult: null }))
  addReminders(builder, queue.queueReminders, queue.setQueueReminders)
}
