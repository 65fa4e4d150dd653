import { DEMO_GYM_ADDRESSES } from './demoGymAddresses.table.ts';

export const SHORTEST_GYM_ADDRESS = 3;
const LONGEST_GYM_ADDRESS = 60;

/** A gym's public address, made of its name or of what somebody types. Empty for names in other scripts. */
export const slugify = (text: string): string =>
  text
    .toLowerCase()
    .replaceAll('&', ' and ')
    .replace(/[^a-z0-9]+/g, '-')
    .replace(/^-/, '')
    .slice(0, LONGEST_GYM_ADDRESS)
    .replace(/-$/, '');

const demoAddresses = new Set(
  Object.entries(DEMO_GYM_ADDRESSES).flatMap(([id, { slug, aliases }]) => [id, slug, ...aliases]),
);

/** Such an address is never free: its invented figures would mix with those of a real gym. */
export const isDemoGymAddress = (address: string) => demoAddresses.has(address.trim().toLowerCase());
