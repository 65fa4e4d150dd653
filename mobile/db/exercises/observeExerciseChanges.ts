import { sortBy, take } from '../record/clauses';
import type { Live } from '../record/live';
import { exerciseRows } from './exerciseRow';

/** Counts the changes of exercises since the first call. Lists read again when the number changes. */
export function observeExerciseChanges(): Live<number> {
  let known: string | undefined;
  let changes = 0;
  return exerciseRows
    .query(sortBy('updated_at', 'desc'), take(1))
    .observeWithColumns(['updated_at'])
    .map(([newest]) => {
      const latest = newest ? `${newest.id} ${newest.updatedAt}` : '';
      if (known !== undefined && latest !== known) changes += 1;
      known = latest;
      return changes;
    });
}
