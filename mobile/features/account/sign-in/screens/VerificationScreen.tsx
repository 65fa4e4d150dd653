import { phrase } from '@corvanta/shared/src/localization/phrase';
import { useState } from 'react';
import { Button } from '#/components/kit/Button';
import { haptics } from '#/lib/haptics/haptics';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useAuth } from '#/lib/session/useAuth';
import { hideKeyboard } from '#/platform/keyboard/keyboard';
import { CodeInput } from '../form/CodeInput';
import { FormMessage } from '../form/FormMessage';
import { ResendLink } from '../form/ResendLink';
import { useFormNotice } from '../form/useFormNotice';
import { useSubmitGuard } from '#/hooks/useSubmitGuard';
import { SignInLayout } from './SignInLayout';

/** Asks for the code that confirms a new account's e-mail address or phone number. */
export function VerificationScreen() {
  const { t } = useLocalization();
  const auth = useAuth();
  const { guard } = useSubmitGuard();
  const { notice, say, clear, askSession, isAsking } = useFormNotice();
  const [code, setCode] = useState('');
  const contact = auth.pendingVerificationEmail ?? '';
  const byText = auth.pendingVerificationChannel === 'sms';

  async function handleCode(typed = code) {
    hideKeyboard();
    if (!typed.trim()) return say('error', phrase('Enter the code we sent you.'));
    const verify = byText ? auth.verifyPhoneCode : auth.verifyEmailCode;
    await guard(() => askSession(() => verify(contact, typed)));
  }

  async function resend() {
    clear();
    if (await auth.resendPendingVerification()) {
      haptics.success();
      setCode(''); // only the newest one is good
      say(
        'success',
        phrase(byText ? 'A new code is on its way by text.' : 'A new code is on its way by email.'),
      );
      return true;
    }
    say(
      'error',
      phrase(
        byText
          ? "SMS isn't working right now. Please use email instead."
          : "We couldn't resend the code. Please try again.",
      ),
    );
    return false;
  }

  return (
    <SignInLayout
      title={t(byText ? 'Check your texts' : 'Check your email')}
      intro={t('Enter the 6-digit code we sent to {contact}.', { contact })}
      backLabel={t('Back')}
      onBack={() => void auth.signOut()}
    >
      <CodeInput
        label={t('Code')}
        value={code}
        onChangeText={setCode}
        onComplete={(typed) => void handleCode(typed)}
        onSubmitEditing={() => void handleCode()}
      />
      <FormMessage notice={notice} />
      <Button title={t('Confirm')} size="lg" loading={isAsking} onPress={() => handleCode()} />
      <ResendLink onResend={resend} />
    </SignInLayout>
  );
}
