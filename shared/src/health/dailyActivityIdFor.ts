import { sha1 } from '../utils/sha1.ts';

const NAMESPACE = 'e6a3d2c14b5f4c8a9e7d1a2b3c4d5e6f';

/** A name-based UUID: a person's day has the same id on every device and on the server. */
export function dailyActivityIdFor(creatorProfileId: string, day: string): string {
  const namespace = Uint8Array.from({ length: 16 }, (_, index) =>
    Number.parseInt(NAMESPACE.slice(index * 2, index * 2 + 2), 16),
  );
  const name = new TextEncoder().encode(`${creatorProfileId}:${day}`);
  const id = sha1(Uint8Array.of(...namespace, ...name)).slice(0, 16);
  id[6] = ((id[6] ?? 0) & 0x0f) | 0x50;
  id[8] = ((id[8] ?? 0) & 0x3f) | 0x80;
  const hex = Array.from(id, (byte) => byte.toString(16).padStart(2, '0')).join('');
  return [hex.slice(0, 8), hex.slice(8, 12), hex.slice(12, 16), hex.slice(16, 20), hex.slice(20)].join('-');
}
