import { chosenLanguage } from '#/lib/localization/chosenLanguage';
import type { CuedExercise } from '@corvanta/shared/src/training/intervals/intervalCues';
import { pickTtsVoiceForGender } from '@corvanta/shared/src/voice/systemVoices';
import type { VoiceGender } from '@corvanta/shared/src/voice/voiceGender';
import { getExerciseNameAudioUri } from '#/lib/voice-clips/exerciseNames';
import { canSpeak, getVoices, say, stopSaying } from '#/platform/speech/speaking';
import { playRecording } from './workoutSounds';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';

type ChosenVoices = Record<VoiceGender, string | null>;
let voices: Promise<ChosenVoices | null> | null = null;

/** The phone tells its voices once. An empty list is asked for again with the next name. */
async function readVoices(): Promise<ChosenVoices | null> {
  const all = await getVoices().catch(() => []);
  if (all.length === 0) {
    voices = null;
    return null;
  }
  return { female: pickTtsVoiceForGender(all, 'female'), male: pickTtsVoiceForGender(all, 'male') };
}

/**
 * Says an exercise's name: as it was recorded, else with the phone's own voice, if it has one. Recordings are English.
 */
export async function sayName({ name, exerciseCode }: CuedExercise, gender: VoiceGender): Promise<void> {
  if (chosenLanguage.getSnapshot() === 'es-MX') {
    await stopSaying();
    return say(name, { language: 'es-MX' }).catch(reportUnexpected);
  }
  const recording = exerciseCode && getExerciseNameAudioUri({ exerciseCode, voice: gender });
  if (recording) return playRecording(recording);
  if (!canSpeak()) return;
  const voice = (await (voices ??= readVoices()))?.[gender];
  await stopSaying();
  await say(name, { language: 'en-US', ...(voice && { voice }) }).catch(reportUnexpected);
}
