import type { SpokenOptions, Voice } from './voice';

export const canSpeak = (): boolean => 'speechSynthesis' in globalThis;

/** Some browsers load their voices only after the first request. */
export async function getVoices(): Promise<Voice[]> {
  if (speechSynthesis.getVoices().length === 0) {
    await new Promise((resolve) => {
      speechSynthesis.addEventListener('voiceschanged', resolve, { once: true });
      setTimeout(resolve, 1000); // some have none
    });
  }
  return speechSynthesis
    .getVoices()
    .map(({ voiceURI, name, lang }) => ({ identifier: voiceURI, name, language: lang, quality: 'Default' }));
}

export function say(text: string, { language, voice }: SpokenOptions = {}): Promise<void> {
  const utterance = new SpeechSynthesisUtterance(text);
  if (language) utterance.lang = language;
  utterance.voice = speechSynthesis.getVoices().find(({ voiceURI }) => voiceURI === voice) ?? null;
  return new Promise((resolve, reject) => {
    utterance.addEventListener('end', () => resolve());
    utterance.addEventListener('error', ({ error }) => {
      if (error === 'canceled' || error === 'interrupted') resolve();
      else reject(new Error(`The browser did not speak: ${error}.`));
    });
    speechSynthesis.speak(utterance);
  });
}

export async function stopSaying(): Promise<void> {
  speechSynthesis.cancel();
}
