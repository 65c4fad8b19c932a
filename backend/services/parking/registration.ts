/*
 * Adds plates to a member and removes them, all in world.plates. Registration checks the input,
 * then the owner of the plate, then the member's limit, and stores the plate only after that. If
 * its car isn't parked yet, an arrival is planned too.
 */
import { numberOf, textOf, type Fields } from '../../core/bodies'
import { MOST_PLATES, platesOf, REFUSED_PLATE } from '../../world/parkedCars'
import type { World } from '../../world/world'

const results = { done: 0, refused: 1, badInput: 4 }

/** The car of a new plate soon arrives here, so that there is something to see. */
const FIRST_CAR_PARK = 51
const ARRIVES_AFTER_MS = 60_000

/** Registers a plate with the card that opens the gates. An empty message means success. */
export function register(world: World, memberId: string, fields: Fields) {
  const [plate, cardNo] = [textOf(fields, 'lpn'), textOf(fields, 'cardno')]
  const cardType = numberOf(fields, 'cardType') ?? 0
  // Small letters and spaces are refused, so 'ab 123' is bad input. A missing card type counts as
  // 0 and falls outside 1 to 3.
  const isGood = /^[A-Z0-9_.-]+$/.test(plate) && cardNo !== '' && cardType >= 1 && cardType <= 3
  if (!isGood) return { status: results.badInput, message: 'Please check the plate and the card.' }

  const owner = world.plates.find(one => one.plate === plate)
  // This comes before the limit, so a member with all places taken can repeat a plate of their
  // own. It succeeds without a second entry.
  if (owner?.memberId === memberId) return { status: results.done, message: '' }
  if (owner || plate === REFUSED_PLATE) {
    const message = 'This vehicle plate is registered with another member.'
    return { status: results.refused, message }
  }
  if (platesOf(world, memberId).length >= MOST_PLATES) {
    const message = `A member can register ${MOST_PLATES} vehicle plates.`
    return { status: results.refused, message }
  }

  const parked = world.parkedCars.find(car => car.plate === plate)
  // Only a car that is parked now with the same card number and type validates the plate;
  // otherwise it starts unvalidated.
  const isValidated = parked?.card?.no === cardNo && parked.card.type === cardType
  world.plates.push({ memberId, plate, isValidated })
  if (!parked) {
    const at = Date.now() + ARRIVES_AFTER_MS
    world.arrivals.push({ plate, carParkId: FIRST_CAR_PARK, at })
  }
  return { status: results.done, message: '' }
}

export function removePlate(world: World, memberId: string, plate: string) {
  // An entry goes only if member and plate both match. A plate that is unknown or another member's
  // stays untouched, and the result is still done.
  world.plates = world.plates.filter(one => one.memberId !== memberId || one.plate !== plate)
  return { status: results.done }
}
