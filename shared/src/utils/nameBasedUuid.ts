import { sha1 } from './sha1.ts';

/** The id that a name has within a namespace, given as 32 hexadecimal digits: the same everywhere and always. */
export function nameBasedUuid(namespace: string, name: string): string {
  const prefix = Uint8Array.from({ length: 16 }, (_, index) =>
    Number.parseInt(namespace.slice(index * 2, index * 2 + 2), 16),
  );
  const id = sha1(Uint8Array.of(...prefix, ...new TextEncoder().encode(name))).slice(0, 16);
  id[6] = ((id[6] ?? 0) & 0x0f) | 0x50;
  id[8] = ((id[8] ?? 0) & 0x3f) | 0x80;
  const hex = Array.from(id, (byte) => byte.toString(16).padStart(2, '0')).join('');
  return [hex.slice(0, 8), hex.slice(8, 12), hex.slice(12, 16), hex.slice(16, 20), hex.slice(20)].join('-');
}
