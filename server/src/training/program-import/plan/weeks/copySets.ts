import { isOpen } from '../Entry.ts';
import { findMeant } from './findMeant.ts';
import { listEntries, type Week } from './Week.ts';

/** "Squat: same sets and percentages as bench" has those of each week, and nobody squats the kilos of a bench press. */
export function copySets({ sessions }: Week) {
  for (const entry of listEntries(sessions)) {
    if (!entry.like || !isOpen(entry)) continue;
    const isMeant = findMeant(entry.like, sessions);
    const [same] = sessions.flatMap((session) =>
      session.entries.filter((one) => !isOpen(one) && isMeant(one, session)),
    );
    if (!same) continue;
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
