import { sortBy, take } from '../record/clauses';
import type { Live } from '../record/live';
import { exerciseRows } from './exerciseRow';

/** How often exercises have come or changed since it was first asked, for lists that then ask anew. */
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
