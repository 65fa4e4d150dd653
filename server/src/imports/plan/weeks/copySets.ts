import { isOpen } from '../Entry.ts';
import { findMeant } from './findMeant.ts';
import type { Week } from './Week.ts';

/** "Squat: same sets and percentages as bench" has those of each week, and nobody squats the kilos of a bench press. */
export function copySets({ sessions }: Week) {
  for (const entry of sessions.flatMap(({ entries }) => entries)) {
    if (!entry.like || !isOpen(entry)) continue;
    const isMeant = findMeant(entry.like, sessions);
    const [same] = sessions.flatMap((session) =>
      session.entries.filter((one) => one !== entry && !isOpen(one) && isMeant(one, session)),
    );
    if (!same) {
      entry.notes.push(`same as ${entry.like}`);
      continue;
    }
    entry.isCounted = same.isCounted;
    entry.sets = same.sets.map((set) => ({
      ...set,
      target: Object.fromEntries(
        Object.entries(set.target).filter(
          ([code, value]) => !code.startsWith('WEIGHT') || String(value).endsWith('%'),
        ),
      ),
    }));
  }
}
