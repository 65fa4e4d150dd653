import type { UserLabIpSourcesEnum } from '../api/valueSets/userLabIpSourcesEnum.generated';
import type { UserLabSignupSourceEnum } from '../api/valueSets/userLabSignupSourceEnum.generated';

/** Where somebody was on the network. */
export interface SeenAddress {
  ip: string;
  location?: { city?: string; countryCode?: string; country?: string; isPrivate?: boolean };
}

/** A device on which somebody has signed in. Its id is no credential. */
export interface DeviceEntry {
  appTokenId: string;
  deviceName?: string;
  platform: string;
  appVersion?: string;
  ip?: SeenAddress;
  isRevoked: boolean;
  lastUsedAt?: string;
}

/** What administrators see of somebody's sign-ins. */
export interface UserLab {
  appTokens: DeviceEntry[];
  /** The last address that each kind of sign-in came from. */
  ipSources: { source: UserLabIpSourcesEnum; ip: SeenAddress; lastUsedAt: string }[];
  /** What their first address was learned by. */
  signupSource: UserLabSignupSourceEnum | null;
}
