import { createPersonalStore } from '#/lib/stores/createPersonalStore';
import { personalJson } from '#/lib/stores/personalJson';

/** Where among their gyms somebody has chosen to act. The next start leads there. */
export const lastGym = createPersonalStore<string | null>(
  null,
  personalJson('cv-last-gym', (stored) => (typeof stored === 'string' ? stored : null)),
);
