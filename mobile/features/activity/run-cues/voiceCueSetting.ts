import { createPersistedExternalStore } from '#/lib/stores/createPersistedExternalStore';
import { secureJson } from '#/lib/stores/secureJson';

export type VoiceCueSetting = 'on' | 'off';

/** Whether something is said while a recording runs. */
export const voiceCueSetting = createPersistedExternalStore<VoiceCueSetting>({
  initialValue: 'on',
  sanitize: (stored) => (stored === 'off' ? 'off' : 'on'),
  ...secureJson('cv-run-voice'),
});

export const readVoiceCueSetting = voiceCueSetting.getSnapshot;
