import { getRandomValues } from 'expo-crypto';

/** What a library for shared documents asks a phone for, under a name of its own: `metro.config.js` leads it here. */
export { getRandomValues };
export const ensureSecure = () => {};
/** It names the member, and never calls it. */
export const subtle = {};
