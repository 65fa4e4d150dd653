/**
 * Large records repeat themselves, because a program's weeks are nearly alike. Their text is stored with back-
 * references: a mark, three digits of distance and two of length. Valid JSON never contains the two control
 * characters.
 */
const COMPRESSED = '\u0001z1:';
const REFERENCE = '\u0002';
const REFERENCE_CODE = 2;
const REFERENCE_LENGTH = 6;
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
  // Copying inside one buffer takes a hundredth of the time of joining strings, which engines copy whole each time.
  const units = new Uint16Array(originalLength(text));
  let end = 0;
  for (let at = COMPRESSED.length; at < text.length; at += 1) {
    const unit = text.charCodeAt(at);
    if (unit !== REFERENCE_CODE) {
      units[end++] = unit;
      continue;
    }
    const distance = fromDigits(text, at + 1, 3);
    const length = fromDigits(text, at + 4, 2);
    const from = end - distance;
    if (!(distance >= length && from >= 0)) return '';
    units.copyWithin(end, from, from + length);
    end += length;
    at += REFERENCE_LENGTH - 1;
  }
  return toText(units);
}

function originalLength(text: string): number {
  let length = text.length - COMPRESSED.length;
  for (let at = text.indexOf(REFERENCE); at >= 0; at = text.indexOf(REFERENCE, at + REFERENCE_LENGTH)) {
    length += (fromDigits(text, at + 4, 2) || 0) - REFERENCE_LENGTH;
  }
  return length;
}

const MOST_ARGUMENTS = 8192;

function toText(units: Uint16Array): string {
  const parts: string[] = [];
  for (let at = 0; at < units.length; at += MOST_ARGUMENTS) {
    parts.push(String.fromCharCode(...units.subarray(at, at + MOST_ARGUMENTS)));
  }
  return parts.join('');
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

/** Not a number where the text ends too early. */
function fromDigits(text: string, at: number, count: number): number {
  let value = 0;
  for (let index = at; index < at + count; index += 1) {
    value = value * BASE + text.charCodeAt(index) - FIRST_DIGIT;
  }
  return value;
}
