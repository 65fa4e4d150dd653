import { createExternalStore } from '#/lib/stores/createExternalStore';

/** The tour that the pager has to show. Its code is fetched only then. */
export const pagerTourDue = createExternalStore<'moving' | 'tabs' | null>({ initialValue: null });
