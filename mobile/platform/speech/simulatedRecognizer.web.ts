import type { SpeechRecognizer } from './recognizer';
import { createScriptedRecognizer } from './scriptedRecognizer';

/** Set to "on" in the browser's local storage, the page hears the details of its "corvanta-speech" events. */
const SETTING = 'corvanta-simulated-speech';

export function findSimulatedRecognizer(): SpeechRecognizer | null {
  if (localStorage.getItem(SETTING) !== 'on') return null;
  const { recognizer, hear } = createScriptedRecognizer();
  addEventListener('corvanta-speech', (event) => hear((event as CustomEvent<string>).detail));
  return recognizer;
}
