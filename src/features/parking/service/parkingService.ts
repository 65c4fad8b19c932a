import { autopayService } from './autopayService'
import { carParkFeeds } from './carParkFeeds'
import { memberCarParks } from './memberCarParks'
import { parkingGateway } from './parkingGateway'

/** The back ends of the car parks. */
export const parkingService = {
  ...carParkFeeds,
  ...memberCarParks,
  ...autopayService,
  ...parkingGateway,
}
