import { useLocalization } from '#/lib/localization/useLocalization';
import { useSubmitGuard } from '#/hooks/useSubmitGuard';
import { TextLink } from './TextLink';
import { useCooldown } from './useCooldown';

/** Asks for another code, and rests after each one that was sent. `onResend` tells whether it was. */
export function ResendLink({ onResend }: { onResend: () => Promise<boolean> }) {
  const { t } = useLocalization();
  const { guard } = useSubmitGuard();
  const { secondsLeft, restart } = useCooldown();
  const label =
    secondsLeft > 0 ? t('Send again in {seconds}s', { seconds: secondsLeft }) : t('Send it again');

  const resend = async () => {
    if (await guard(onResend)) restart();
  };
  return <TextLink label={label} disabled={secondsLeft > 0} onPress={() => void resend()} />;
}
