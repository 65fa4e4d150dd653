import { dock } from '#/features/voice/dock/dockState';
import { spokenLanguage } from '#/features/voice/session/phoneSpeech';
import { speechRecognizer } from '#/platform/speech/recognition';

const LONGEST_MS = 90_000;

/** Nothing was said, which is no failure. */
const SILENCE = new Set(['no-speech', 'speech-timeout']);

/** The one recogniser belongs to whoever talks to the phone. A note waits. */
export const isRecognizerFree = () => dock.getSnapshot().status === 'closed';

/** Writes a recorded note down. Rejects when it could not be heard. */
export async function transcribeVoiceNote(recording: string): Promise<string> {
  if (!speechRecognizer.isAvailable() || !speechRecognizer.hearsRecordings()) {
    throw new Error('speech-unavailable');
  }
  if (!(await speechRecognizer.askPermission())) throw new Error('speech-permission');
  const stops: (() => void)[] = [];
  try {
    return await new Promise<string>((resolve, reject) => {
      let text = '';
      const giveUp = (reason: string) => {
        reject(new Error(reason));
        speechRecognizer.abort();
      };
      const timer = setTimeout(giveUp, LONGEST_MS, 'transcribe-timeout');
      stops.push(
        () => clearTimeout(timer),
        dock.subscribe(() => isRecognizerFree() || giveUp('speech-busy')),
        speechRecognizer.onHeard((heard) => {
          if (heard.type === 'result') text = heard.texts[0]?.trim() || text;
          if (heard.type === 'end' || (heard.type === 'result' && heard.isFinal)) resolve(text);
          if (heard.type !== 'error') return;
          if (SILENCE.has(heard.code)) resolve(text);
          else reject(new Error(heard.code));
        }),
      );
      speechRecognizer.start({
        language: spokenLanguage(),
        isOnDevice: speechRecognizer.supportsOnDevice(),
        recording,
      });
    });
  } finally {
    for (const stop of stops) stop();
  }
}
