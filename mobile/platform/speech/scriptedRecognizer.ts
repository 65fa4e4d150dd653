import { createListeners } from '@corvanta/shared/src/utils/createListeners';
import type { HeardSpeech, ListeningOptions, SpeechRecognizer } from './recognizer';

/** The words of a "recording": `data:,two eggs`. In real sound it hears nothing. */
const readRecording = (address: string) =>
  address.startsWith('data:,') ? decodeURIComponent(address.slice('data:,'.length)) : '';

/** A recogniser that hears what it is told, for tests and for looking at screens. */
export function createScriptedRecognizer() {
  const listeners = createListeners<[heard: HeardSpeech]>();
  const tell = (heard: HeardSpeech) => void listeners.tell(heard);
  let pass: ListeningOptions | null = null;
  const end = () => {
    if (!pass) return;
    pass = null;
    tell({ type: 'end' });
  };
  const recognizer: SpeechRecognizer = {
    isAvailable: () => true,
    supportsOnDevice: () => true,
    hearsRecordings: () => true,
    askPermission: async () => true,
    start: (options) => {
      pass = options;
      tell({ type: 'start' });
      const { recording } = options;
      if (recording === undefined) return;
      // Later, like the phone's.
      queueMicrotask(() => {
        if (pass !== options) return;
        const words = readRecording(recording);
        if (words) hear(words);
        end();
      });
    },
    abort: end,
    onHeard: listeners.add,
  };
  /** Somebody says a phrase, word by word. Nobody hears it unless the recogniser listens. */
  function hear(phrase: string) {
    if (!pass) return;
    tell({ type: 'speechstart' });
    const words = phrase.split(' ');
    if (pass.isInterim) {
      words.forEach((_, index) =>
        tell({ type: 'result', isFinal: false, texts: [words.slice(0, index + 1).join(' ')] }),
      );
    }
    tell({ type: 'result', isFinal: true, texts: [phrase] });
    if (!pass?.isContinuous) end();
  }
  return { recognizer, hear, tell };
}
