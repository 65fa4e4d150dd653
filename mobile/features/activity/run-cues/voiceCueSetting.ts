import { createPersistedExternalStore } from '#/lib/stores/createPersistedExternalStore';
import { deviceJson } from '#/lib/stores/deviceJson';

export type VoiceCueSetting = 'on' | 'off';

/** Whether something is said while a recording runs. */
export const voiceCueSetting = createPersistedExternalStore<VoiceCueSetting>({
  initialValue: 'on',
  sanitize: (stored) => (stored === 'off' ? 'off' : 'on'),
  ...deviceJson('cv-run-voice'),
});

export const readVoiceCueSetting = voiceCueSetting.getSnapshot;
