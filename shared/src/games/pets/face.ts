/*
 * Draws a pet's face into a picture from style ids and colours, and holds the default face and the
 * sets of known ids that `sanitize` checks against. `drawFace` fills gaps from the defaults, looks
 * each style up in the table and stamps its parts at the body's box. What is drawn later covers
 * what came before, so the order of the features matters.
 */
import { hexToLch, lch, rgbToOklab } from '../../utils/colour/oklab.ts';
import { type ColorMap, type Inks, INK, LEGEND, rows, stamp, widthOf } from './art.ts';
import { type FaceFeature, FACE_TABLE, type FaceStyle } from './faceStyles.table.ts';
import { BX, BY, FACE } from './geometry.ts';
import type { Pix } from './pix.ts';
import { pixelHex, type Ramp, rampOf, unpack } from './ramps.ts';

export interface RevuruFace extends Record<FaceFeature, string> {
  eyeColor: string;
  /** Null: what goes with the body. */
  browColor: string | null;
  lips: string | null;
}

export const FACE_FEATURES = ['eyes', 'brows', 'lashes', 'nose', 'mouth', 'cheeks', 'marks'] as const;

export const DEFAULT_FACE: RevuruFace = {
  eyes: 'button',
  brows: 'soft',
  lashes: 'none',
  nose: 'none',
  mouth: 'smile',
  cheeks: 'none',
  marks: 'none',
  eyeColor: '#2B2230',
  browColor: null,
  lips: null,
};

const setOf = (feature: FaceFeature): ReadonlySet<string> => new Set(Object.keys(FACE_TABLE[feature]));

/** The ids of all styles. */
export const FACE_STYLES: Readonly<Record<FaceFeature, ReadonlySet<string>>> = {
  eyes: setOf('eyes'),
  brows: setOf('brows'),
  lashes: setOf('lashes'),
  nose: setOf('nose'),
  mouth: setOf('mouth'),
  cheeks: setOf('cheeks'),
  marks: setOf('marks'),
};

const EYE_WIDTH = 5;
const BROW = '#6b4a3a';
const LIPS = '#c2475a';
const MOUTH_COLORS: ColorMap = { t: '#F28C9B', T: '#D9657A' };

interface FaceColors {
  body: Ramp;
  ink?: number;
  /** Of the hair, for brows without a colour of their own. */
  brow?: string | undefined;
}
export type HiddenFeatures = Partial<
  Record<'cheeks' | 'marks' | 'nose' | 'brows' | 'eyes' | 'mouth', boolean>
>;

/**
 * Looks at own keys, so an id such as "constructor" doesn't find something inherited. An unknown
 * id gets the feature's default style.
 */
const styleOf = (feature: FaceFeature, id: string): FaceStyle => {
  const styles = FACE_TABLE[feature];
  return (Object.hasOwn(styles, id) ? styles[id] : styles[DEFAULT_FACE[feature]]) ?? {};
};

/** Keeps brows apart from the body they are drawn on. */
export function readableBrow(color: string, body: Ramp): string {
  // Lightness decides, while chroma and hue stay. On a ground of 0.9 a brow of 0.7 is above 0.6
  // and goes to 0.52; on a ground of 0.3 a brow of 0.4 is below 0.6 and goes to 0.68.
  const [red, green, blue] = unpack(body[1]);
  const [ground] = rgbToOklab(red, green, blue);
  const [lightness, chroma, hue] = hexToLch(color);
  if (ground >= 0.5 && lightness > ground - 0.3) return lch(Math.max(0.22, ground - 0.38), chroma, hue);
  if (ground < 0.5 && lightness < ground + 0.3) return lch(Math.min(0.95, ground + 0.38), chroma, hue);
  return color;
}

/** Draws the face. `shift` moves it sideways by where a part is, `dy` down. */
export function drawFace(
  picture: Pix,
  partial: Partial<RevuruFace>,
  colors: FaceColors,
  hidden: HiddenFeatures = {},
  shift: (column: number) => number = () => 0,
  dy = 0,
): void {
  const face = { ...DEFAULT_FACE, ...partial };
  const { body, ink } = colors;
  const legend: ColorMap = { ...LEGEND, b: pixelHex(body[2]), B: pixelHex(body[3]) };

  const draw = (feature: FaceFeature, first: Ramp | null, own: Partial<Inks> = {}) => {
    const inks: Inks = {
      first,
      second: null,
      ink: own.ink ?? ink ?? INK,
      map: { ...legend, ...own.map },
    };
    for (const { art, at } of styleOf(feature, face[feature]).parts ?? []) {
      // The shift is asked once, at the middle of the part, so the part moves whole. Art 5 wide at
      // column 20 asks for 22.5.
      const left = at[0] + shift(at[0] + widthOf(rows(art)) / 2);
      stamp(picture, art, BX + left, BY + at[1] + dy, inks);
    }
  };

  const drawLashes = () => {
    const { lash = [0, 0] } = styleOf('eyes', face.eyes);
    const { px = [] } = styleOf('lashes', face.lashes);
    // The default covers a style without `lash`; false passes through it and ends here.
    if (!lash) return;
    const color = ink ?? INK;
    const [[left, row], [right]] = [FACE.eyeL, FACE.eyeR];
    for (const [x, y] of px) {
      // The right eye counts from its other edge. With no shift, x = -1 gives column 19 on the
      // left (20 - 1) and 36 on the right (31 + 5 - 1 + 1).
      const [inCell, down] = [x + lash[0], BY + row + y + lash[1] + dy];
      picture.set(BX + left + shift(left + EYE_WIDTH / 2) + inCell, down, color);
      picture.set(BX + right + shift(right + EYE_WIDTH / 2) + EYE_WIDTH - 1 - inCell, down, color);
    }
  };

  if (!hidden.cheeks) draw('cheeks', null);
  if (!hidden.marks) draw('marks', null);
  if (!hidden.nose) draw('nose', body);
  if (!hidden.brows) draw('brows', rampOf(readableBrow(face.browColor ?? colors.brow ?? BROW, body)));
  if (!hidden.eyes) {
    draw('eyes', rampOf(face.eyeColor || DEFAULT_FACE.eyeColor));
    drawLashes();
  }
  if (!hidden.mouth) {
    const lips = rampOf(face.lips ?? LIPS);
    // Lips with a chosen colour are outlined in their own darker tone; otherwise the outline keeps
    // the face's ink.
    draw('mouth', lips, { map: MOUTH_COLORS, ...(face.lips && { ink: lips[3] }) });
  }
}
