import { createPersonalStore } from '#/lib/stores/createPersonalStore';
import { personalJson } from '#/lib/stores/personalJson';

/** The order in which each person has laid their gyms, by id. New ones come last. */
export const gymOrder = createPersonalStore<readonly string[]>(
  [],
  personalJson('cv-gym-order', (stored): readonly string[] =>
    Array.isArray(stored) ? stored.filter((id) => typeof id === 'string') : [],
  ),
);
