import type { GarminExerciseMapping, GarminSendResult } from '@corvanta/shared/src/health/GarminSend';
import { type Phrase, phrase } from '@corvanta/shared/src/localization/phrase';
import { garminExerciseLabel } from './garminLabels';

export interface GarminMatchRow {
  exercise: string;
  /** What the watch calls it. */
  shownAs: string | null;
  tone: MatchTone;
}

type MatchTone = 'none' | 'category' | 'close' | 'exact';

/** What is worth a look comes first. */
const TONES: readonly MatchTone[] = ['none', 'category', 'close', 'exact'];

export const MATCH_CAPTIONS: Readonly<Record<MatchTone, Phrase | null>> = {
  none: phrase('Not in Garmin’s list'),
  category: phrase('Shown by type'),
  close: phrase('Closest match'),
  exact: null,
};

/** How a watch shows the exercises that were sent, each of them once. */
export function exerciseMatchRows(results: readonly GarminSendResult[]): GarminMatchRow[] {
  const byName = new Map<string, GarminExerciseMapping>();
  for (const mapping of results.flatMap(({ exercises = [] }) => exercises)) {
    const name = mapping.exercise.trim().toLowerCase();
    if (name && !byName.has(name)) byName.set(name, mapping);
  }
  return [...byName.values()].map(toRow).toSorted((a, b) => TONES.indexOf(a.tone) - TONES.indexOf(b.tone));
}

function toRow({ exercise, garminName, garminCategory, match }: GarminExerciseMapping): GarminMatchRow {
  const name = garminExerciseLabel(garminName);
  const category = garminExerciseLabel(garminCategory);
  switch (match ?? 'GENERIC') {
    case 'OVERRIDE':
    case 'EXACT':
      return { exercise, shownAs: name ?? category, tone: 'exact' };
    case 'SIMILAR':
      return { exercise, shownAs: name ?? category, tone: 'close' };
    case 'CATEGORY_ONLY':
      return { exercise, shownAs: category ?? name, tone: 'category' };
    case 'GENERIC':
      return { exercise, shownAs: null, tone: 'none' };
  }
}
