import { sha1 } from '@corvanta/shared/src/utils/sha1';

/**
 * The id of somebody's workout of one round: always the same, so that a repeat changes it and never makes a second one.
 * It has the form of ids that sort by time.
 */
export function battleLogId(roomId: string, startAtMs: number, userId: string): string {
  const digest = sha1(new TextEncoder().encode(`${roomId} ${startAtMs} ${userId}`));
  const rest = Array.from(digest, (byte) => byte.toString(16).padStart(2, '0')).join('');
  const time = Math.floor(startAtMs).toString(16).padStart(12, '0').slice(-12);
  const variant = (8 + ((digest[10] ?? 0) % 4)).toString(16);
  return [
    time.slice(0, 8),
    time.slice(8),
    `7${rest.slice(0, 3)}`,
    variant + rest.slice(3, 6),
    rest.slice(6, 18),
  ].join('-');
}
