import type { IntervalSoundMode } from '@corvanta/shared/src/training/intervals/intervalCues';
import { toRecord } from '@corvanta/shared/src/utils/toRecord';
import type { VoiceGender } from '@corvanta/shared/src/voice/voiceGender';
import { createPersistedExternalStore } from '#/lib/stores/createPersistedExternalStore';
import { deviceJson } from '#/lib/stores/deviceJson';

export interface IntervalSoundSettings {
  isOn: boolean;
  mode: IntervalSoundMode;
  voice: VoiceGender;
  /** Says the name of the exercise that comes next. */
  speaksNames: boolean;
  /** Encourages during long work. */
  keepsGoing: boolean;
  /** Other apps' music gets quieter while something is said. */
  lowersMusic: boolean;
}

export const intervalSoundSettings = createPersistedExternalStore<IntervalSoundSettings>({
  initialValue: toSettings({}),
  sanitize: toSettings,
  ...deviceJson('cv-interval-sounds'),
});

function toSettings(stored: unknown): IntervalSoundSettings {
  const { isOn, mode, voice, speaksNames, keepsGoing, lowersMusic } = toRecord(stored);
  return {
    isOn: isOn !== false,
    mode: mode === 'tones' ? 'tones' : 'voice',
    voice: voice === 'male' ? 'male' : 'female',
    speaksNames: speaksNames !== false,
    keepsGoing: keepsGoing !== false,
    lowersMusic: lowersMusic !== false,
  };
}
