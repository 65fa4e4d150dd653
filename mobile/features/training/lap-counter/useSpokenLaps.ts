import { LapCommandMatcher } from '@corvanta/shared/src/laps/LapCommandMatcher';
import { useEffect, useState } from 'react';
import { useLatest } from '#/hooks/useLatest';
import { speechRecognizer } from '#/platform/speech/recognition';

const LISTENING = {
  language: 'en-US',
  contextualStrings: ['lap', 'time', 'set'],
  isInterim: true,
  isContinuous: true,
};

/**
 * Takes a lap whenever the person says so. Recognisers stop by themselves after a silence, so each end is a new start.
 */
export function useSpokenLaps(isRunning: boolean, onLap: () => void) {
  const [isListening, setIsListening] = useState(false);
  const latest = useLatest(onLap);
  const isOn = isListening && isRunning;
  useEffect(() => {
    if (!isOn) return;
    const matcher = new LapCommandMatcher();
    let hasFailed = false;
    const stop = speechRecognizer.onHeard((heard) => {
      if (heard.type === 'result' && matcher.process(heard.texts[0] ?? '', Date.now(), heard.isFinal)) {
        latest.current();
      }
      if (heard.type === 'error') hasFailed = REFUSALS.has(heard.code);
      if (heard.type !== 'end') return;
      if (hasFailed) setIsListening(false);
      else speechRecognizer.start(LISTENING);
    });
    speechRecognizer.start(LISTENING);
    return () => {
      stop();
      speechRecognizer.abort();
    };
  }, [isOn, latest]);
  return {
    canListen: speechRecognizer.isAvailable(),
    isListening,
    toggle: async () => {
      if (isListening) setIsListening(false);
      else setIsListening(await speechRecognizer.askPermission());
    },
  };
}

/** After these errors, another start would fail as well. */
const REFUSALS: ReadonlySet<string> = new Set([
  'not-allowed',
  'service-not-allowed',
  'language-not-supported',
]);
