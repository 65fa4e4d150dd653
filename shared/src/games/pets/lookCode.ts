/*
 * Turns a pet's look into one line of text and back. Encoding packs the look into an object with
 * one-letter keys, then goes through JSON, UTF-8 bytes and base64url digits behind a fixed prefix.
 * Decoding takes the same steps backwards, so each helper must stay the exact inverse of its
 * partner. What comes out is still of unknown shape: decoding gives it its long names again and
 * leaves the values to sanitize, which gets the wardrobe as well.
 */
import type { RevuruWardrobe } from './catalogue.ts';
import type { RevuruFace } from './face.ts';
import { SLOTS } from './geometry.ts';
import { type RevuruLook, sanitize } from './look.ts';

/** Marks a look's code. Saved codes depend on it and on the order below: neither ever changes. */
const LOOK_CODE_PREFIX = 'RVR1-';
/**
 * Face values are saved as a bare list, so a value's place is all that tells eyes from brows.
 */
const FACE_CODE_ORDER = [
  'eyes',
  'brows',
  'lashes',
  'nose',
  'mouth',
  'cheeks',
  'marks',
  'eyeColor',
  'browColor',
  'lips',
] as const satisfies readonly (keyof RevuruFace)[];

/** A look that wears something of everything needs a third of it. */
const LONGEST_CODE = 6000;
const DIGITS = 'ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789-_';

/** The text by which a look is saved and read back. */
export function encodeLook({
  name,
  flavor,
  limbs,
  mitts,
  face,
  equip,
  scene,
  backdrop,
  view,
}: RevuruLook): string {
  // In one order, or one look has several codes.
  const worn = SLOTS.flatMap((slot) => {
    const piece = equip[slot];
    // Colours follow the id in one flat list, which toDyed takes apart again.
    return piece ? [[slot, [piece.id, ...piece.colors]]] : [];
  });
  const short = {
    n: name,
    f: [flavor.id, ...flavor.colors],
    l: limbs,
    h: mitts,
    x: FACE_CODE_ORDER.map((field) => face[field]),
    e: Object.fromEntries(worn) as unknown,
    s: scene,
    ...(backdrop && { b: backdrop }),
    ...(view && { v: view }),
  };
  return LOOK_CODE_PREFIX + toBase64Url(utf8(JSON.stringify(short)));
}

/** Null for everything that is no code. Pieces that the wardrobe doesn't know are left out. */
export function decodeLook(
  text: string,
  wardrobe: Pick<RevuruWardrobe, 'items' | 'flavors'>,
): RevuruLook | null {
  const code = text.trim();
  // Checking the length first bounds the work that a pasted text can cause.
  if (!code.startsWith(LOOK_CODE_PREFIX) || code.length > LONGEST_CODE) return null;
  try {
    const short: unknown = JSON.parse(fromUtf8(fromBase64Url(code.slice(LOOK_CODE_PREFIX.length))));
    if (typeof short !== 'object' || short === null) return null;
    const { n, f, l, h, x, e, s, b, v } = short as Record<string, unknown>;
    if (!Array.isArray(f)) return null;
    // Without a list each face field becomes undefined, and sanitize has to settle it.
    const face: unknown[] = Array.isArray(x) ? x : [];
    return sanitize(
      {
        name: n,
        flavor: toDyed(f),
        limbs: l,
        mitts: h,
        face: Object.fromEntries(FACE_CODE_ORDER.map((field, place) => [field, face[place]])),
        equip: Object.fromEntries(Object.entries(e ?? {}).map(([slot, worn]) => [slot, toDyed(worn)])),
        scene: s,
        backdrop: b,
        view: v,
      },
      wardrobe,
    );
  } catch {
    // Foreign digits, broken JSON and code points beyond Unicode's range all throw and end here.
    return null;
  }
}

function toDyed(value: unknown) {
  const [id, first, second]: unknown[] = Array.isArray(value) ? value : [];
  return { id, colors: [first, second] };
}

// Not every phone has text encoders, and half an emoji must survive the way there and back.

function utf8(text: string): number[] {
  // Array.from walks by code points: a whole emoji is one character of four bytes, while a lone
  // surrogate stays by itself and takes three.
  return Array.from(text).flatMap((character) => {
    const point = character.codePointAt(0) ?? 0;
    const rest = (shift: number) => 0x80 | ((point >> shift) & 0x3f);
    if (point < 0x80) return [point];
    if (point < 0x800) return [0xc0 | (point >> 6), rest(0)];
    if (point < 0x1_00_00) return [0xe0 | (point >> 12), rest(6), rest(0)];
    return [0xf0 | (point >> 18), rest(12), rest(6), rest(0)];
  });
}

function fromUtf8(bytes: readonly number[]): string {
  let text = '';
  for (let at = 0; at < bytes.length; at += 1) {
    const lead = bytes[at] ?? 0;
    // The lead byte tells how many bytes follow, and its length marks are masked off. For E2 82 AC
    // two follow: 2, then 2 * 64 + 2 = 130, then 130 * 64 + 44 = 8364, the euro sign.
    const more = lead >= 240 ? 3 : lead >= 224 ? 2 : lead >= 192 ? 1 : 0;
    let point = more ? lead & (0x3f >> more) : lead;
    for (let next = 0; next < more; next += 1) {
      at += 1;
      point = point * 64 + ((bytes[at] ?? 0) & 0x3f);
    }
    text += String.fromCodePoint(point);
  }
  return text;
}

function toBase64Url(bytes: readonly number[]): string {
  let text = '';
  for (let at = 0; at < bytes.length; at += 3) {
    const [a = 0, b = 0, c = 0] = bytes.slice(at, at + 3);
    const group = (a << 16) | (b << 8) | c;
    const digits = [18, 12, 6, 0].map((shift) => DIGITS.charAt((group >> shift) & 63));
    // One byte left over gives two digits and two give three, without padding: the single byte 77
    // becomes "TQ".
    text += digits.slice(0, Math.min(3, bytes.length - at) + 1).join('');
  }
  return text;
}

function fromBase64Url(text: string): number[] {
  const bytes: number[] = [];
  let [bits, count] = [0, 0];
  // Digits of ordinary base64 and its padding are accepted too.
  for (const character of text.replaceAll('+', '-').replaceAll('/', '_').replace(/=+$/, '')) {
    const digit = DIGITS.indexOf(character);
    if (digit < 0) throw new Error('not base64');
    // At most 6 bits wait from before, so 16 are enough, and the mask keeps long texts from
    // overflowing. "TQ" gives 1232 in 12 bits; shifted by 4 that is 77 again, and the 4 spare bits
    // are dropped.
    bits = ((bits << 6) | digit) & 0xff_ff;
    count += 6;
    if (count < 8) continue;
    count -= 8;
    bytes.push((bits >> count) & 255);
  }
  return bytes;
}
