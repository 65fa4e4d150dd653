/** Where the connection is made, below the address of the server's operations. */
export const LIVE_PATH = '/live';
/** The protocol's name. */
export const LIVE_PROTOCOL = 'corvanta.live';
/** A device says this now and then, and the server repeats it. So both learn when the other one has gone silently. */
export const LIVE_SIGN = '.';
export const LIVE_SIGN_EVERY_MS = 20_000;
