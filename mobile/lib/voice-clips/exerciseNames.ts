import { exerciseNameFile } from '@corvanta/shared/src/voice/exerciseNameFile';
import type { VoiceGender } from '@corvanta/shared/src/voice/voiceGender';
import { createRecordings } from './createRecordings';

interface SpokenName {
  exerciseCode: string;
  voice: VoiceGender;
}

const names = createRecordings<SpokenName>('exercise-name-audio', ({ exerciseCode, voice }) => {
  const file = exerciseNameFile(exerciseCode);
  return file === null ? null : { path: `audio-dictations/${voice}/${file}`, name: `${voice}-${file}` };
});

/** Null while the name is not on the device. */
export const getExerciseNameAudioUri = (wanted: SpokenName) => names.find(wanted);

export const prefetchExerciseNameAudio = (exerciseCodes: readonly string[], voice: VoiceGender) =>
  names.prefetch([...new Set(exerciseCodes)].map((exerciseCode) => ({ exerciseCode, voice })));
