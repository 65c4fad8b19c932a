import { autopayService } from './autopayService'
import { carParkFeeds } from './carParkFeeds'
import { memberCarParks } from './memberCarParks'
import { parkingGateway } from './parkingGateway'

export const parkingService = {
  ...carParkFeeds,
  ...memberCarParks,
  ...autopayService,
  ...parkingGateway,
}
