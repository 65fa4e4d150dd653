import { useLocalization } from '#/lib/localization/useLocalization';
import { useResend } from '../form/useResend';
import { PageLink } from './PageLink';

export function ResendPageLink({ onResend }: { onResend: () => Promise<boolean> }) {
  const { t } = useLocalization();
  const { text, isResting, resend } = useResend(onResend);
  return (
    <PageLink
      name={t('Send the code again')}
      text={text}
      disabled={isResting}
      onPress={() => void resend()}
    />
  );
}
