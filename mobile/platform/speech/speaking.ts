import { getAvailableVoicesAsync, speak, stop } from 'expo-speech';
import { createSoundPlayer } from '../audio/audio';
import silence from '../audio/files/silence.wav';
import type { SpokenOptions, Voice } from './voice';

export const canSpeak = (): boolean => true;

export const getVoices = (): Promise<Voice[]> => getAvailableVoicesAsync();

/** Resolves when the text has been spoken or was cut off. */
export async function say(text: string, options: SpokenOptions = {}): Promise<void> {
  // The phone lowers other music only for players, and a voice isn't one. So a silent sound plays along with it.
  const companion = createSoundPlayer(silence, { loops: true });
  companion.play();
  // It takes "es" for a language, but not "es-MX".
  const [language] = options.language?.split('-') ?? [];
  try {
    await new Promise<void>((resolve, reject) => {
      speak(text, {
        ...options,
        ...(language && { language }),
        onDone: resolve,
        onStopped: resolve,
        onError: reject,
      });
    });
  } finally {
    companion.release();
  }
}

/** Stops the current text and drops the waiting ones. */
export const stopSaying = (): Promise<void> => stop();
