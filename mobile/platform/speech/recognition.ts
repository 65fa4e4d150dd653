import { phoneRecognizer } from './phoneRecognizer';
import type { SpeechRecognizer } from './recognizer';

export const speechRecognizer: SpeechRecognizer = phoneRecognizer;
