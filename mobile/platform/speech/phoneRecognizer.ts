import { ExpoSpeechRecognitionModule as module } from 'expo-speech-recognition';
import type { SpeechRecognizer } from './recognizer';

export const phoneRecognizer: SpeechRecognizer = {
  isAvailable: () => module.isRecognitionAvailable(),
  supportsOnDevice: () => module.supportsOnDeviceRecognition(),
  hearsRecordings: () => module.supportsRecording(),
  askPermission: async () => (await module.requestPermissionsAsync()).granted,
  start: ({ language, contextualStrings = [], isInterim, isContinuous, isOnDevice, recording }) =>
    module.start({
      lang: language,
      contextualStrings,
      interimResults: isInterim === true,
      continuous: isContinuous === true,
      requiresOnDeviceRecognition: isOnDevice === true,
      maxAlternatives: 5,
      volumeChangeEventOptions: { enabled: true, intervalMillis: 100 },
      ...(recording !== undefined && { audioSource: { uri: recording } }),
    }),
  abort: () => module.abort(),
  onHeard: (listener) => {
    const subscriptions = [
      module.addListener('start', () => listener({ type: 'start' })),
      module.addListener('speechstart', () => listener({ type: 'speechstart' })),
      module.addListener('result', ({ isFinal, results }) =>
        listener({ type: 'result', isFinal, texts: results.map(({ transcript }) => transcript) }),
      ),
      module.addListener('volumechange', ({ value }) => listener({ type: 'volumechange', volume: value })),
      module.addListener('error', ({ error, message }) => listener({ type: 'error', code: error, message })),
      module.addListener('end', () => listener({ type: 'end' })),
    ];
    return () => subscriptions.forEach((subscription) => subscription.remove());
  },
};
