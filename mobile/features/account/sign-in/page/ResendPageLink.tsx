import { useSubmitGuard } from '#/hooks/useSubmitGuard';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useCooldown } from '../form/useCooldown';
import { PageLink } from './PageLink';

/** Asks for another code, and rests after each one that was sent. */
export function ResendPageLink({ onResend }: { onResend: () => Promise<boolean> }) {
  const { t } = useLocalization();
  const { guard } = useSubmitGuard();
  const { secondsLeft, restart } = useCooldown();
  const resend = async () => {
    if (await guard(onResend)) restart();
  };
  return (
    <PageLink
      name={t('Send the code again')}
      text={secondsLeft > 0 ? t('Send again in {seconds}s', { seconds: secondsLeft }) : t('Send it again')}
      disabled={secondsLeft > 0}
      onPress={() => void resend()}
    />
  );
}
