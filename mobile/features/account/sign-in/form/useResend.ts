import { useEffect, useState } from 'react';
import { useSubmitGuard } from '#/hooks/useSubmitGuard';
import { useLocalization } from '#/lib/localization/useLocalization';

const COOLDOWN_SECONDS = 30;

/**
 * Asks for another code, and rests after each one that was sent. It begins with a rest, for a code has just been sent.
 * `onResend` tells whether it was.
 */
export function useResend(onResend: () => Promise<boolean>) {
  const { t } = useLocalization();
  const { guard } = useSubmitGuard();
  const [endsAt, setEndsAt] = useState(() => Date.now() + COOLDOWN_SECONDS * 1000);
  const [secondsLeft, setSecondsLeft] = useState(COOLDOWN_SECONDS);

  useEffect(() => {
    const tick = () => {
      const left = Math.max(0, Math.ceil((endsAt - Date.now()) / 1000));
      setSecondsLeft(left);
      if (left === 0) clearInterval(timer);
    };
    const timer = setInterval(tick, 250);
    tick();
    return () => clearInterval(timer);
  }, [endsAt]);

  return {
    text: secondsLeft > 0 ? t('Send again in {seconds}s', { seconds: secondsLeft }) : t('Send it again'),
    isResting: secondsLeft > 0,
    resend: async () => {
      if (await guard(onResend)) setEndsAt(Date.now() + COOLDOWN_SECONDS * 1000);
    },
  };
}
