import { useEffect } from 'react';
import { useLatest } from '#/hooks/useLatest';
import { keepBackWithin, onBrowserBack } from '#/platform/back-button/backButton';
import { useBackWithin } from '#/shell/navigation/useBackWithin';

/** The ways back of phone and browser lead to the question before, as long as there is one. */
export function useBackToQuestion(back: (() => void) | null) {
  const latest = useLatest(back);
  const hasBefore = back !== null;
  useBackWithin(back);
  useEffect(() => {
    if (!hasBefore) return;
    keepBackWithin();
    return onBrowserBack(() => latest.current?.());
  }, [hasBefore, latest]);
}
