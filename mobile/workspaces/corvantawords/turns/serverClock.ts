/** How far the phone's clock is behind the server's, in milliseconds: deadlines are the server's. */
let behindMs = 0;

/** Call this with each answer as it arrives. */
export function noteServerTime(serverTime: string | undefined, now = Date.now()) {
  const time = Date.parse(serverTime ?? '');
  if (!Number.isNaN(time)) behindMs = time - now;
}

export const serverNow = () => Date.now() + behindMs;
