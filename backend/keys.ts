/**
 * The keys that the services ask for: read from the build settings' own names, so that an app built
 * with other keys finds a stand-in that knows them. The defaults open nothing but the stand-in.
 */
const defaults = {
  MEMBER_API_KEY: 'stand-in-member-key',
  HOME_FRESH_API_KEY: 'stand-in-home-fresh-key',
  PUSH_API_KEY: 'stand-in-push-key',
  EVENT_API_KEY: 'stand-in-event-key',
  PARKING_PAYMENT_API_KEY: 'stand-in-parking-payment-key',
  REWARD_PAYMENT_API_KEY: 'stand-in-reward-payment-key',
  PARKING_VACANCY_KEY: 'stand-in-parking-vacancy-key',
  PARKING_API_KEY: 'stand-in-parking-key',
  FOOD_ORDERING_WECHAT_PAY_API_KEY: 'stand-in-food-wechat-key',
  POINT_DOLLAR_API_KEY: 'stand-in-point-dollar-key',
  PICKUP_API_KEY: 'stand-in-pickup-key',
  SMART_TOILET_KEY: 'stand-in-washroom-key',
  CAR_LOCATION_USER: 'stand-in-car-user',
  CAR_LOCATION_PASSWORD: 'stand-in-car-password',

  // The cipher of the partner apps' sign-on links: 32 characters and 16 characters.
  SSO_SECURE_KEY: 'stand-in-sso-key-32-characters-x',
  SSO_IV: 'stand-in-sso-iv-',

  CAMPAIGN_ESTAMP_PASSWORD: 'stand-in-estamp-pw',
  CAMPAIGN_GAME_PASSWORD: 'stand-in-game-pass1',
  CAMPAIGN_STAMP_PASSWORD: 'stand-in-stamp',
  CAMPAIGN_BANK_REWARDS_PASSWORD: 'stand-in-bank',
  CAMPAIGN_POINTS_DAY_PASSWORD: 'stand-in-pointsday',
  CAMPAIGN_CARD_FESTIVAL_PASSWORD: 'stand-in-card',
} as const

export type KeyName = keyof typeof defaults

/** An empty setting counts as unset: a blank key would let everybody in. */
export function keyOf(name: KeyName): string {
  return (process.env[name] as string | undefined) || defaults[name]
}

export const defaultKeys: Readonly<Record<KeyName, string>> = defaults
