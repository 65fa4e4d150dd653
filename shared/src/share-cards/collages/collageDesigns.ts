import { type Phrase, phrase } from '../../localization/phrase.ts';
import { collageLayouts } from './collageLayouts.ts';

export const COLLAGE_MAX_PHOTOS = 6;

/** Where photos are darkened, so that what is written on them can be read. */
export type CollageScrim = 'top' | 'bottom' | 'both' | 'none';

/** How the photos of a collage are framed, whatever their layout. Lengths are in the card's units. */
export interface CollageDesign {
  id: string;
  name: Phrase;
  /** Shows between the photos and around them. */
  backgroundColor: string;
  /** Free around all photos together. */
  margin: number;
  /** Of each photo. */
  borderRadius: number;
  scrim: CollageScrim;
  /** Free below the photos, for the look's words. Else they stand on the photos. */
  foot: number;
  /** In place of the look's white letters. */
  ink?: string;
}

/** As high as the words of collages. */
const FOOT = 430;

export const collageDesigns: readonly CollageDesign[] = [
  {
    id: 'edge',
    name: phrase('Edge to edge'),
    backgroundColor: '#000000',
    margin: 0,
    borderRadius: 0,
    scrim: 'both',
    foot: 0,
  },
  {
    id: 'album',
    name: phrase('Album'),
    backgroundColor: '#F4EEE0',
    margin: 52,
    borderRadius: 10,
    scrim: 'none',
    foot: FOOT,
    ink: '#1C1915',
  },
  {
    id: 'night',
    name: phrase('Night', 'design'),
    backgroundColor: '#101018',
    margin: 32,
    borderRadius: 44,
    scrim: 'bottom',
    foot: 0,
  },
  {
    id: 'pop',
    name: phrase('Pop', 'design'),
    backgroundColor: '#FFD60A',
    margin: 40,
    borderRadius: 0,
    scrim: 'none',
    foot: FOOT,
    ink: '#0E0E10',
  },
];

export const DEFAULT_COLLAGE_DESIGN_ID = 'edge';

/** The layout for so many photos. A look may offer only some, or name none. */
export function collageLayoutIdForCount(count: number, offered: readonly string[]): string {
  const named = collageLayouts.filter(({ id }) => offered.includes(id));
  const layouts = named.length > 0 ? named : collageLayouts;
  // Without photos there is room for a few: one slot would be no collage.
  const wanted = count === 0 ? 4 : count;
  const fitting = layouts.find(({ slots }) => slots.length >= wanted) ?? layouts.at(-1);
  return fitting?.id ?? '';
}
