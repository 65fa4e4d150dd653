import { readFileSync } from 'node:fs';

export interface FontMetrics {
  /** All as parts of the font's size. */
  ascent: number;
  descent: number;
  capHeight: number;
  widthOf: (character: string) => number | null;
}

/** What a TrueType file says about how much room its letters take. */
export function readFont(file: string | URL): FontMetrics {
  const bytes = readFileSync(file);
  const view = new DataView(bytes.buffer, bytes.byteOffset, bytes.byteLength);
  const tables = new Map<string, number>();
  for (let index = 0; index < view.getUint16(4); index++) {
    const at = 12 + 16 * index;
    tables.set(bytes.toString('latin1', at, at + 4), view.getUint32(at + 8));
  }
  const table = (name: string) => {
    const at = tables.get(name);
    if (at === undefined) throw new Error(`${String(file)} has no table "${name}".`);
    return at;
  };
  const em = view.getUint16(table('head') + 18);
  const glyphOf = readCharacters(view, table('cmap'));
  const lastWidth = view.getUint16(table('hhea') + 34) - 1;
  const widthAt = (glyph: number) => view.getUint16(table('hmtx') + 4 * Math.min(glyph, lastWidth)) / em;
  const style = table('OS/2');
  const capHeight = view.getUint16(style) >= 2 ? view.getInt16(style + 88) / em : 0;
  // A font may ask for the heights that stand with its style.
  const heights = view.getUint16(style + 62) & 0x80 ? style + 68 : table('hhea') + 4;
  return {
    ascent: view.getInt16(heights) / em,
    descent: -view.getInt16(heights + 2) / em,
    capHeight: capHeight || heightOf(view, table, glyphOf(72)) / em,
    widthOf: (character) => {
      const glyph = glyphOf(character.codePointAt(0) ?? 0);
      return glyph === 0 ? null : widthAt(glyph);
    },
  };
}

/** The top of a letter's outline. */
function heightOf(view: DataView, table: (name: string) => number, glyph: number): number {
  const isLong = view.getInt16(table('head') + 50) === 1;
  const start = table('loca');
  const offset = isLong ? view.getUint32(start + 4 * glyph) : 2 * view.getUint16(start + 2 * glyph);
  return view.getInt16(table('glyf') + offset + 8);
}

/** Reads which glyph stands for a character: from the table of the basic plane, which all of these fonts have. */
function readCharacters(view: DataView, cmap: number): (code: number) => number {
  const records = Array.from({ length: view.getUint16(cmap + 2) }, (_, index) => {
    const at = cmap + view.getUint32(cmap + 4 + 8 * index + 4);
    return { at, format: view.getUint16(at) };
  });
  const at = records.find(({ format }) => format === 4)?.at;
  if (at === undefined) throw new Error('The font has no characters of the basic plane.');
  const double = view.getUint16(at + 6);
  const [ends, starts] = [at + 14, at + 16 + double];
  const [deltas, ranges] = [starts + double, starts + 2 * double];
  return (code) => {
    for (let segment = 0; segment < double; segment += 2) {
      if (code > view.getUint16(ends + segment)) continue;
      const start = view.getUint16(starts + segment);
      if (code < start) return 0;
      const delta = view.getUint16(deltas + segment);
      const range = view.getUint16(ranges + segment);
      if (range === 0) return (code + delta) & 0xffff;
      const glyph = view.getUint16(ranges + segment + range + 2 * (code - start));
      return glyph === 0 ? 0 : (glyph + delta) & 0xffff;
    }
    return 0;
  };
}
