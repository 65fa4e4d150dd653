import {
  PCM_RATE,
  int16FromBase64Chunks,
  resampleInt16,
  wavFromInt16,
} from '@corvanta/shared/src/voice/audio/pcm';
import { chosenLanguage } from '#/lib/localization/chosenLanguage';
import { openDeviceFolder } from '#/platform/files/deviceFolder';
import { speechRecognizer } from '#/platform/speech/recognition';

export interface SpeechHandlers {
  onStart: () => void;
  onSpeechStart: () => void;
  onPartial: (text: string) => void;
  /** What was said, as it may be understood: the best guess first. */
  onFinal: (texts: string[]) => void;
  onVolume: (volume: number) => void;
  onError: (code: string) => void;
  onEnd: () => void;
}

export interface SpeechOptions {
  contextualStrings: string[];
  onDevice: boolean;
}

/** The joke language is spoken like English. */
export const spokenLanguage = () => (chosenLanguage.getSnapshot() === 'es-MX' ? 'es-MX' : 'en-US');
/** What recognisers read of files. */
const RECORDING_RATE = 16_000;

let detach = () => {};

/** Follows the recogniser with these handlers alone. */
export function attach(handlers: SpeechHandlers) {
  detach();
  detach = speechRecognizer.onHeard((heard) => {
    switch (heard.type) {
      case 'start':
        return handlers.onStart();
      case 'speechstart':
        return handlers.onSpeechStart();
      case 'result': {
        const texts = heard.texts.map((text) => text.trim()).filter(Boolean);
        if (heard.isFinal) handlers.onFinal(texts);
        else if (texts[0]) handlers.onPartial(texts[0]);
        return;
      }
      case 'volumechange':
        return handlers.onVolume(heard.volume);
      case 'error':
        return handlers.onError(heard.code);
      case 'end':
        return handlers.onEnd();
    }
  });
}

/** The device's own recogniser. */
export const phoneSpeech = {
  available: speechRecognizer.isAvailable,
  supportsOnDevice: speechRecognizer.supportsOnDevice,
  canTranscribe: speechRecognizer.hearsRecordings,

  /** One pass, with its end reported in every case. */
  start({ contextualStrings, onDevice }: SpeechOptions, handlers: SpeechHandlers) {
    attach(handlers);
    speechRecognizer.start({
      language: spokenLanguage(),
      contextualStrings,
      isInterim: true,
      isOnDevice: onDevice,
    });
  },

  abort() {
    detach();
    detach = () => {};
    speechRecognizer.abort();
  },

  /** Hears what was said before the recogniser took over: a list of guesses for each sentence. */
  async transcribe(
    chunks: readonly string[],
    { contextualStrings, onDevice }: SpeechOptions,
  ): Promise<string[][]> {
    const samples = resampleInt16(int16FromBase64Chunks(chunks), PCM_RATE, RECORDING_RATE);
    const folder = await openDeviceFolder('voice');
    const recording = await folder.write('held.wav', wavFromInt16(samples, RECORDING_RATE));
    const sentences: string[][] = [];
    try {
      await new Promise<void>((resolve) => {
        const ignore = () => {};
        attach({
          onStart: ignore,
          onSpeechStart: ignore,
          onPartial: ignore,
          onVolume: ignore,
          onError: ignore,
          onFinal: (texts) => void sentences.push(texts),
          onEnd: resolve,
        });
        // Whoever stops following it hears of no end.
        const stopFollowing = detach;
        detach = () => {
          stopFollowing();
          resolve();
        };
        speechRecognizer.start({
          language: spokenLanguage(),
          contextualStrings,
          isContinuous: true,
          isOnDevice: onDevice,
          recording,
        });
      });
    } finally {
      await folder.remove('held.wav');
    }
    return sentences;
  },
};
