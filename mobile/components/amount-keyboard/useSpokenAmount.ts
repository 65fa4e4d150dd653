import { useEffect } from 'react';
import { useLatest } from '#/hooks/useLatest';
import { useLocalization } from '#/lib/localization/useLocalization';
import { announce } from '#/platform/accessibility/accessibility';
import { announceField } from '#/platform/accessibility/announceField';
import type { AmountKeyboard } from './createAmountKeyboard';
import { showAmount } from './typing/typedAmount';

/** Two digits are one number, and a wheel passes many. */
const PAUSE_MS = 400;

/** Screen readers say what is typed into a text field, and know nothing of this keyboard. */
export function useSpokenAmount({ amount, request }: AmountKeyboard) {
  const { t } = useLocalization();
  const empty = useLatest(t('Empty'));
  useEffect(() => {
    let timer: ReturnType<typeof setTimeout> | undefined;
    const stop = amount.subscribe(() => {
      const [typed, field] = [amount.getSnapshot(), request.getSnapshot()];
      if (!typed?.isTyped || !field) return; // the next field is open, and says its own value
      clearTimeout(timer);
      timer = setTimeout(() => announce(showAmount(typed, field) || empty.current), PAUSE_MS);
    });
    return () => {
      clearTimeout(timer);
      stop();
    };
  }, [amount, empty, request]);
  useEffect(() => {
    let last: string | undefined;
    return request.subscribe(() => {
      const { inputId, spokenName } = request.getSnapshot() ?? {};
      if (spokenName && inputId !== last) announceField(spokenName);
      last = inputId;
    });
  }, [request]);
}
