import type { SpokenOptions, Voice } from './voice';

/** A voice for tests: it says each text at once, unless a test lets it take its time. */
export const phoneVoice = {
  isAvailable: true,
  voices: [] as Voice[],
  said: [] as { text: string; options: SpokenOptions }[],
  takes: Promise.resolve(),
  cutOff: 0,
};

export const canSpeak = (): boolean => phoneVoice.isAvailable;

export const getVoices = async (): Promise<Voice[]> => phoneVoice.voices;

export async function say(text: string, options: SpokenOptions = {}): Promise<void> {
  phoneVoice.said.push({ text, options });
  await phoneVoice.takes;
}

export async function stopSaying(): Promise<void> {
  phoneVoice.cutOff += 1;
}
