import type { SpeechRecognizer } from './recognizer';
import { createScriptedRecognizer } from './scriptedRecognizer';

/** For tests: `hear` is a phrase that somebody says, `tell` any other report. */
export const { recognizer, hear, tell } = createScriptedRecognizer();

export const speechRecognizer: SpeechRecognizer = recognizer;
