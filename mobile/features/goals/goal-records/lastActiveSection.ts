import { createPersistedExternalStore } from '#/lib/stores/createPersistedExternalStore';
import { deviceJson } from '#/lib/stores/deviceJson';
import { onUserChange } from '#/lib/session/userChange';

/** The heading that the person last put something under: new goals go there. */
const lastActiveSection = createPersistedExternalStore<string | null>({
  ...deviceJson('goals-last-active-section'),
  initialValue: null,
  sanitize: (stored) => (typeof stored === 'string' && stored ? stored : null),
});

onUserChange(() => void lastActiveSection.set(null));

export const getLastActiveSectionId = lastActiveSection.getSnapshot;
export const setLastActiveSectionId = (sectionId: string | null | undefined) =>
  void lastActiveSection.set(sectionId ?? null);
