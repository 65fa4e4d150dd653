import { sortBy, take } from '../record/clauses';
import type { Live } from '../record/live';
import { exerciseRows } from './exerciseRow';

/** Tells a new value whenever exercises have come or changed, for lists that then ask anew. */
export const observeExerciseChanges = (): Live<string> =>
  exerciseRows
    .query(sortBy('updated_at', 'desc'), take(1))
    .observeWithColumns(['updated_at'])
    .map(([newest]) => (newest ? `${newest.id} ${newest.updatedAt}` : ''));
