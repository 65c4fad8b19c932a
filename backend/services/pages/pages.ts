import type { FastifyInstance } from 'fastify'
import type { Context } from '../../core/context'
import { addCampaigns } from '../campaigns/campaigns'
import { addCinemaSite } from '../cinema/cinemaSite'
import { addTicketPages } from '../cinema/ticketPages'
import { addCardPages } from '../payment/cardPages'
import { addPaymentPages } from '../payment/paymentPages'
import { addPartnerApp } from '../sso/partnerApp'
import { addArticles } from './articles'
import { addChargingPages } from './chargingPages'
import { addCheckInPages } from './checkInPages'
import { addFlashDealPages } from './flashDealPages'
import { addMemberPages } from './memberPages'
import { addOfferPages } from './offerPages'
import { Pages } from './page'
import { addParkingPages } from './parkingPages'
import { addPartnerPages } from './partnerPages'
import { addPickupPages } from './pickupPages'
import { addPlainPages } from './plainPages'
import { addRegistrationPages } from './registrationPages'
import { addTestPages } from './testPages'

/** Every web page that the app shows. */
export function addPages(app: FastifyInstance, context: Context): void {
  const pages = new Pages(app, context)
  addPlainPages(pages)
  addParkingPages(pages)
  addMemberPages(pages, context)
  addRegistrationPages(pages, context)
  addCheckInPages(pages)
  addChargingPages(pages)
  addArticles(app, pages, context)
  addOfferPages(pages)
  addCampaigns(app, pages, context)
  addCinemaSite(pages, context)
  addTicketPages(pages)
  addFlashDealPages(pages, context)
  addPartnerPages(pages, context)
  addPickupPages(pages, context)
  addPartnerApp(pages, context)
  addCardPages(pages, context)
  addPaymentPages(pages, context)
  addTestPages(app, pages, context)
}
