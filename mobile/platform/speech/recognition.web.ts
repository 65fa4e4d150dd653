import { phoneRecognizer } from './phoneRecognizer';
import type { SpeechRecognizer } from './recognizer';
import { findSimulatedRecognizer } from './simulatedRecognizer';

/** The same library uses the browser's own recogniser, where it has one. */
export const speechRecognizer: SpeechRecognizer = findSimulatedRecognizer() ?? phoneRecognizer;
