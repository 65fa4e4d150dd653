import type { ColorMap } from './art.ts';
import type { DepthKey, Point, Slot } from './geometry.ts';
import type { Scene } from './scenes.ts';

export type View = 'run' | 'stand';
export type LimbName = 'armNear' | 'armFar' | 'legNear' | 'legFar';
/** What a piece can cover so wholly that it isn't drawn. */
export type Hideable =
  | 'mitts'
  | 'ears'
  | 'hair'
  | 'headband'
  | 'cheeks'
  | 'marks'
  | 'nose'
  | 'brows'
  | 'eyes'
  | 'mouth';

export interface Layer {
  z: DepthKey | number;
  /** The upper left corner, as the pet is seen running. */
  at: Point;
  art: string;
  map?: ColorMap;
}

interface Hands {
  near: string;
  far: string;
  map?: ColorMap;
}

/** Colours of limb pixels: one character for each, or one for each stretch between the shoulder (0) and the hand (1). */
export interface PackedLimbs {
  limbs: readonly LimbName[];
  cells?: Readonly<Record<View, Partial<Record<LimbName, string>>>>;
  spans?: readonly (readonly [from: number, to: number, cell: string])[];
}

export interface PackedBody {
  z: DepthKey;
  /** The row of the body's box in which it begins. */
  from: number;
  /** One character for each pixel of the box. */
  art: string;
  map?: ColorMap;
}

export interface Drawing<Limbs, Body> {
  layers?: readonly Layer[];
  shoe?: { art: string; map?: ColorMap };
  limbs?: readonly Limbs[];
  body?: Body;
  /** It is cut open around the face. */
  eyeHoles?: boolean;
  held?: { hand: 'near' | 'far'; under?: boolean; art: string; grip: Point; map?: ColorMap };
  hands?: Hands;
  /** What differs when the pet stands and is seen from the front. */
  front?: { layers?: readonly Layer[]; body?: Body; hands?: Hands };
  pet?: { art: string; map?: ColorMap };
  hides?: readonly Hideable[];
  /** The name of the effect that is drawn around the pet. */
  aura?: string;
}
export type PackedArt = Drawing<PackedLimbs, PackedBody>;

export type Dyes = readonly [first: string | null, second: string | null];

export interface Described {
  id: string;
  name: string;
  desc: string;
  rarity: 'common' | 'rare' | 'epic' | 'legendary';
  /** In experience points. */
  price: number;
  /** What its two parts are coloured in at first. */
  colors: Dyes;
  /** What its two parts are called; "-" for none. */
  regions: readonly [string, string];
}
export interface PackedPiece extends Described {
  slot: Slot;
  art: PackedArt;
}
export interface PackedFlavor extends Described {
  art?: PackedArt;
}

export interface PackedCatalogue {
  /** Of the catalogue, and of the drawing that it needs. */
  version: string;
  engine: string;
  skinTones: readonly string[];
  items: readonly PackedPiece[];
  flavors: readonly PackedFlavor[];
  /** Where pets are shown while they are dressed. */
  scenes?: readonly Scene[];
}
