import { FACE_FEATURES, FACE_STYLES, DEFAULT_FACE, type RevuruFace } from './face.ts';
import type { RevuruWardrobe } from './catalogue.ts';
import { SLOTS, type Slot } from './geometry.ts';
import type { Dyes } from './packed.ts';

export interface Dyed {
  id: string;
  /** Null: the piece's own colour. */
  colors: Dyes;
}

/** Everything that somebody has chosen for their pet. */
export interface RevuruLook {
  name: string;
  flavor: Dyed;
  /** Null: as the body. */
  limbs: string | null;
  mitts: string;
  face: RevuruFace;
  equip: Partial<Record<Slot, Dyed>>;
  scene: string | null;
  backdrop: string | null;
  /** Seen from the front; without it the pet runs. */
  view?: 'stand';
}

export const MITT_WHITE = '#F7F4EE';
const DEFAULT_NAME = 'Revuru';
const LONGEST_NAME = 24;
const DEFAULT_SCENE = 'track';
const SCENE_ID_PATTERN = /^[a-z][a-z0-9-]{0,31}$/;

const inOwnColors = (id: string): Dyed => ({ id, colors: [null, null] });

/** The look of a pet that nobody has changed yet. */
export const STARTER: RevuruLook = {
  name: DEFAULT_NAME,
  flavor: inOwnColors('classic'),
  limbs: null,
  mitts: MITT_WHITE,
  face: DEFAULT_FACE,
  equip: {
    headband: inOwnColors('band-terry'),
    shoes: inOwnColors('shoe-classic'),
    gloves: inOwnColors('glove-wrist'),
  },
  scene: DEFAULT_SCENE,
  backdrop: null,
};

type Raw = Record<string, unknown>;
const toRecord = (value: unknown): Raw => (typeof value === 'object' && value !== null ? { ...value } : {});

/** One letter case, so that a look has one code. */
const hex = (value: unknown): string | null =>
  typeof value === 'string' && /^#[0-9a-f]{6}$/i.test(value) ? value.toUpperCase() : null;

function dyes(value: unknown): Dyes {
  const list: unknown[] = Array.isArray(value) ? value : [];
  return [hex(list[0]), hex(list[1])];
}

/** At most so many units, and never half a character at the end. */
function cutName(name: string): string {
  let cut = '';
  for (const character of name) {
    if (cut.length + character.length > LONGEST_NAME) break;
    cut += character;
  }
  // Emoji may be several characters in one, and what joins them is no end.
  return cut.replace(/\u200D$/, '').trimEnd();
}

function toFace(value: unknown): RevuruFace {
  const raw = toRecord(value);
  const face = { ...DEFAULT_FACE };
  const styleOf = (feature: (typeof FACE_FEATURES)[number]) => {
    const id = raw[feature];
    return typeof id === 'string' && FACE_STYLES[feature].has(id) ? id : null;
  };
  for (const feature of FACE_FEATURES) face[feature] = styleOf(feature) ?? face[feature];
  // Marks were once kept among the cheeks.
  const { cheeks, marks } = raw;
  const isOldMark =
    typeof cheeks === 'string' && !FACE_STYLES.cheeks.has(cheeks) && FACE_STYLES.marks.has(cheeks);
  if (isOldMark && (marks === undefined || marks === null)) {
    face.cheeks = 'none';
    face.marks = cheeks;
  }
  face.eyeColor = hex(raw['eyeColor']) ?? DEFAULT_FACE.eyeColor;
  face.browColor = hex(raw['browColor']);
  face.lips = hex(raw['lips']);
  return face;
}

/** Makes a look of anything: what isn't known or out of shape is as at the start. */
export function sanitize(
  value: unknown,
  { items, flavors }: Pick<RevuruWardrobe, 'items' | 'flavors'>,
): RevuruLook {
  const raw = toRecord(value);
  const rawEquip = toRecord(raw['equip']);
  const equip: RevuruLook['equip'] = {};
  for (const slot of SLOTS) {
    const { id, colors } = toRecord(rawEquip[slot]);
    if (typeof id === 'string' && items.get(id)?.slot === slot) equip[slot] = { id, colors: dyes(colors) };
  }
  const flavor = toRecord(raw['flavor']);
  const { name, scene } = raw;
  const isScene = typeof scene === 'string' && SCENE_ID_PATTERN.test(scene);
  return {
    name: (typeof name === 'string' && cutName(name.trim())) || DEFAULT_NAME,
    flavor: {
      id: typeof flavor['id'] === 'string' && flavors.has(flavor['id']) ? flavor['id'] : 'classic',
      colors: dyes(flavor['colors']),
    },
    limbs: hex(raw['limbs']),
    mitts: hex(raw['mitts']) ?? MITT_WHITE,
    face: toFace(raw['face']),
    equip,
    scene: isScene ? scene : scene === null ? null : DEFAULT_SCENE,
    backdrop: hex(raw['backdrop']),
    ...(raw['view'] === 'stand' && { view: 'stand' as const }),
  };
}

/** All that the look wears and that can have a price. */
export const wornIds = ({ flavor, equip }: RevuruLook): string[] => [
  flavor.id,
  ...Object.values(equip).map(({ id }) => id),
];
