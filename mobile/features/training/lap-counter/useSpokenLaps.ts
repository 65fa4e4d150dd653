import { LapCommandMatcher } from '@corvanta/shared/src/training/laps/LapCommandMatcher';
import { useEffect, useState } from 'react';
import { toast } from '#/components/toast/toast';
import { useLatest } from '#/hooks/useLatest';
import { toDeviceLocale } from '#/lib/localization/locales';
import { useLocalization } from '#/lib/localization/useLocalization';
import { speechRecognizer } from '#/platform/speech/recognition';
import { microphoneWanted } from '#/shell/requests/microphone';

const RETRY_MS = 1000;
const LISTENING = {
  contextualStrings: ['lap', 'vuelta'],
  isInterim: true,
  isContinuous: true,
};

/**
 * Takes a lap whenever the person says so. Recognisers stop by themselves after a silence, so each end is a new start.
 */
export function useSpokenLaps(isRunning: boolean, onLap: () => void) {
  const { t, language } = useLocalization();
  const [isListening, setIsListening] = useState(false);
  const giveUp = () => {
    setIsListening(false);
    toast.info(t('Laps can’t be taken by voice right now'), t('The microphone may be off for this app.'));
  };
  const latest = useLatest({ onLap, giveUp });
  const isOn = isListening && isRunning;
  useEffect(() => {
    if (!isOn) return;
    const listen = () => speechRecognizer.start({ ...LISTENING, language: toDeviceLocale(language) });
    const matcher = new LapCommandMatcher();
    let error: string | null = null;
    let retry: ReturnType<typeof setTimeout> | undefined;
    const stop = speechRecognizer.onHeard((heard) => {
      if (heard.type === 'result' && matcher.process(heard.texts[0] ?? '', Date.now(), heard.isFinal)) {
        latest.current.onLap();
      }
      if (heard.type === 'error') error = heard.code;
      if (heard.type !== 'end') return;
      if (error !== null && LASTING.has(error)) {
        latest.current.giveUp();
        return;
      }
      // After a silence at once; a recogniser that is busy wants a moment.
      const pauseMs = error === null || error === 'no-speech' ? 0 : RETRY_MS;
      error = null;
      retry = setTimeout(listen, pauseMs);
    });
    listen();
    return () => {
      stop();
      clearTimeout(retry);
      speechRecognizer.abort();
    };
  }, [isOn, language, latest]);
  return {
    canListen: speechRecognizer.isAvailable(),
    isListening,
    toggle: async () => {
      if (isListening) setIsListening(false);
      else if (await speechRecognizer.askPermission()) {
        microphoneWanted.tell();
        setIsListening(true);
      } else giveUp();
    },
  };
}

/** After these errors, another start would fail as well. */
const LASTING: ReadonlySet<string> = new Set([
  'network',
  'audio-capture',
  'not-allowed',
  'service-not-allowed',
  'language-not-supported',
]);
