/** The SHA-1 digest of some bytes. Use it for names only, because it is no longer secure. */
export function sha1(bytes: Uint8Array): Uint8Array {
  const padded = new Uint8Array(Math.ceil((bytes.length + 9) / 64) * 64);
  padded.set(bytes);
  padded[bytes.length] = 0x80;
  const view = new DataView(padded.buffer);
  view.setUint32(padded.length - 4, bytes.length * 8);

  const state: [number, number, number, number, number] = [
    0x67452301, 0xefcdab89, 0x98badcfe, 0x10325476, 0xc3d2e1f0,
  ];
  for (let block = 0; block < padded.length; block += 64) mix(state, view, block);

  const digest = new DataView(new ArrayBuffer(20));
  state.forEach((word, index) => digest.setUint32(index * 4, word));
  return new Uint8Array(digest.buffer);
}

function mix(state: [number, number, number, number, number], view: DataView, block: number) {
  const words = new DataView(new ArrayBuffer(80 * 4));
  const word = (index: number) => words.getUint32(index * 4);
  for (let index = 0; index < 80; index += 1) {
    const value =
      index < 16
        ? view.getUint32(block + index * 4)
        : rotate(word(index - 3) ^ word(index - 8) ^ word(index - 14) ^ word(index - 16), 1);
    words.setUint32(index * 4, value);
  }
  let [a, b, c, d, e] = state;
  for (let index = 0; index < 80; index += 1) {
    const next = (rotate(a, 5) + choose(Math.floor(index / 20), b, c, d) + e + word(index)) | 0;
    [a, b, c, d, e] = [next, a, rotate(b, 30), c, d];
  }
  [a, b, c, d, e].forEach((value, index) => (state[index] = ((state[index] ?? 0) + value) | 0));
}

function choose(round: number, b: number, c: number, d: number): number {
  if (round === 0) return ((b & c) | (~b & d)) + 0x5a827999;
  if (round === 1) return (b ^ c ^ d) + 0x6ed9eba1;
  if (round === 2) return ((b & c) | (b & d) | (c & d)) + 0x8f1bbcdc;
  return (b ^ c ^ d) + 0xca62c1d6;
}

const rotate = (value: number, by: number) => (value << by) | (value >>> (32 - by));
