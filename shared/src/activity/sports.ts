import { type Phrase, phrase } from '../localization/phrase.ts';
import type { Gradient } from './catalogue.ts';

export type Sport = 'run' | 'ride' | 'walk' | 'swim' | 'other';

/** The sports of a week: their two colours, glyph and names. */
export const SPORTS: Readonly<Record<Sport, { ramp: Gradient; glyph: string; label: Phrase }>> = {
  run: { ramp: ['#f2541b', '#ff9a2e'], glyph: 'run', label: phrase('Run') },
  ride: { ramp: ['#1d5bea', '#45a6ff'], glyph: 'ride', label: phrase('Ride') },
  walk: { ramp: ['#12a67f', '#45dc93'], glyph: 'walk', label: phrase('Walk') },
  swim: { ramp: ['#1480d0', '#36c8e8'], glyph: 'swimming', label: phrase('Swim') },
  other: { ramp: ['#7b4fd6', '#ab8cff'], glyph: 'other', label: phrase('Other') },
};

const SPORTS_OF_TYPES: Readonly<Partial<Record<string, Sport>>> = {
  RUN: 'run',
  CYCLE: 'ride',
  WALK: 'walk',
  HIKE: 'walk',
  SWIM: 'swim',
};

export const sportForActivityType = (type: string | null | undefined): Sport =>
  SPORTS_OF_TYPES[type ?? ''] ?? 'other';
