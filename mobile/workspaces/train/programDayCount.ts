import { createPersistedExternalStore } from '#/lib/stores/createPersistedExternalStore';
import { deviceJson } from '#/lib/stores/deviceJson';

/** How many programs had a next day when Train was last shown. Their place is kept while they are read again. */
export const programDayCount = createPersistedExternalStore({
  ...deviceJson('train-program-days'),
  initialValue: 0,
  sanitize: (value) => (typeof value === 'number' && value > 0 ? Math.min(Math.round(value), 3) : 0),
});
