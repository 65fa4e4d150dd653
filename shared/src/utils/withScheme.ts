import { toOpenableAddress } from './toOpenableAddress.ts';

/** People type addresses as they say them, and often copy them without their beginning. */
export const withScheme = (address: string): string =>
  address === '' || toOpenableAddress(address) || /^[a-z][a-z\d+.-]*:(?!\d)/i.test(address)
    ? address
    : `https://${address}`;
