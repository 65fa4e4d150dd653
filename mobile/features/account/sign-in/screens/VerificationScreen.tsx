import { Button } from '#/components/kit/Button';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useAuth } from '#/lib/session/useAuth';
import { CodeFields } from '../form/CodeFields';
import { ResendLink } from '../form/ResendLink';
import { useCodeForm } from '../form/useCodeForm';
import { SignInLayout } from './SignInLayout';

/** Asks for the code that confirms a new account's e-mail address or phone number. */
export function VerificationScreen() {
  const { t } = useLocalization();
  const { signOut } = useAuth();
  const form = useCodeForm();
  return (
    <SignInLayout
      title={t(form.byText ? 'Check your texts' : 'Check your email')}
      intro={t('Enter the 6-digit code we sent to {contact}.', { contact: form.contact })}
      backLabel={t('Back')}
      onBack={() => void signOut()}
    >
      <CodeFields form={form} />
      <Button title={t('Confirm')} size="lg" loading={form.isAsking} onPress={() => form.submit()} />
      <ResendLink onResend={form.resend} />
    </SignInLayout>
  );
}
