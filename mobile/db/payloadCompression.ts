/**
 * Large records repeat themselves, because a program's weeks are nearly alike. Their text is stored with back-
 * references: a mark, three digits of distance and two of length. Valid JSON never contains the two control
 * characters.
 */
const COMPRESSED = '\u0001z1:';
const REFERENCE = '\u0002';
const FIRST_DIGIT = 35; // "#": from here on to "~" every character is one byte
const BASE = 91;

const WORTH_COMPRESSING = 16_384;
const SHORTEST_REPEAT = 8;
const LONGEST_REPEAT = BASE ** 2 - 1;
const FARTHEST_REPEAT = BASE ** 3 - 1;
const HASH_BITS = 16;

/** The longest text a payload column may hold. Rows far above it stall the native side, which copies them whole. */
export const MAX_STORED_PAYLOAD_CHARS = 1_000_000;

export const isCompressedPayload = (text: string) => text.startsWith(COMPRESSED);

/** Returns the text to store: compressed if that makes it shorter. */
export function maybeCompressPayloadString(json: string): string {
  if (json.length < WORTH_COMPRESSING || json.includes(REFERENCE) || isCompressedPayload(json)) return json;
  const compressed = COMPRESSED + compress(json);
  return compressed.length < json.length * 0.8 ? compressed : json;
}

/** Returns the original text, or '' when the compressed one is damaged. */
export function decompressPayloadString(text: string): string {
  if (!isCompressedPayload(text)) return '';
  const [start = '', ...rest] = text.slice(COMPRESSED.length).split(REFERENCE);
  let out = start;
  for (const part of rest) {
    const distance = fromDigits(part.slice(0, 3));
    const length = fromDigits(part.slice(3, 5));
    const from = out.length - distance;
    if (part.length < 5 || distance < length || from < 0) return '';
    out += out.slice(from, from + length) + part.slice(5);
  }
  return out;
}

function compress(text: string): string {
  const lastSeen = new Int32Array(1 << HASH_BITS).fill(-1);
  const parts: string[] = [];
  let literal = 0;
  let at = 0;
  while (at + SHORTEST_REPEAT <= text.length) {
    const hash = hashAt(text, at);
    const earlier = lastSeen[hash] ?? -1;
    lastSeen[hash] = at;
    const length = earlier < 0 ? 0 : repeatLength(text, earlier, at);
    if (length < SHORTEST_REPEAT) {
      at += 1;
      continue;
    }
    parts.push(text.slice(literal, at), REFERENCE, toDigits(at - earlier, 3), toDigits(length, 2));
    at += length;
    literal = at;
  }
  parts.push(text.slice(literal));
  return parts.join('');
}

/** How many characters at `at` repeat those at `earlier`, without overlapping them. */
function repeatLength(text: string, earlier: number, at: number): number {
  const distance = at - earlier;
  if (distance > FARTHEST_REPEAT) return 0;
  const most = Math.min(distance, LONGEST_REPEAT, text.length - at);
  let length = 0;
  while (length < most && text.charCodeAt(earlier + length) === text.charCodeAt(at + length)) length += 1;
  return length;
}

function hashAt(text: string, at: number): number {
  let hash = 0;
  for (let offset = 0; offset < SHORTEST_REPEAT; offset += 1) {
    hash = Math.imul(hash, 31) + text.charCodeAt(at + offset);
  }
  return Math.imul(hash, 0x9e3779b1) >>> (32 - HASH_BITS);
}

function toDigits(value: number, count: number): string {
  let digits = '';
  for (let rest = value; digits.length < count; rest = Math.floor(rest / BASE)) {
    digits = String.fromCharCode(FIRST_DIGIT + (rest % BASE)) + digits;
  }
  return digits;
}

function fromDigits(digits: string): number {
  let value = 0;
  for (let index = 0; index < digits.length; index += 1) {
    value = value * BASE + digits.charCodeAt(index) - FIRST_DIGIT;
  }
  return value;
}
