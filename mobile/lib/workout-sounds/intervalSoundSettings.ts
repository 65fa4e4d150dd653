import { toRecord } from '@corvanta/shared/src/utils/toRecord';
import { createPersistedExternalStore } from '#/lib/stores/createPersistedExternalStore';
import { secureJson } from '#/lib/stores/secureJson';

export interface IntervalSoundSettings {
  isOn: boolean;
  /** Says the name of the exercise that comes next. */
  speaksNames: boolean;
}

export const intervalSoundSettings = createPersistedExternalStore<IntervalSoundSettings>({
  initialValue: { isOn: true, speaksNames: true },
  sanitize: (stored) => {
    const { isOn, speaksNames } = toRecord(stored);
    return { isOn: isOn !== false, speaksNames: speaksNames !== false };
  },
  ...secureJson('cv-interval-sounds'),
});
