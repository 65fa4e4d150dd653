import { getDeviceRegion } from '#/lib/localization/getDeviceRegion';
import { useLocalization } from '#/lib/localization/useLocalization';
import { phrase } from '@corvanta/shared/src/localization/phrase';
import { classifyIdentifier, normalizeIdentifier } from '@corvanta/shared/src/account/contact';
import { resetPassword } from '@corvanta/shared/src/api/client/resetPassword.generated';
import { useState } from 'react';
import { FormInput } from '#/components/inputs/FormInput';
import { Button } from '#/components/kit/Button';
import { friendlyAuthMessage } from '#/lib/session/authErrors';
import { reportAuthFailure } from '#/lib/session/authReports';
import { hideKeyboard } from '#/platform/keyboard/keyboard';
import { FormMessage } from '../form/FormMessage';
import { useFormNotice } from '../form/useFormNotice';
import type { ResetContact } from '../reset/resetCode';
import { useSubmitGuard } from '#/hooks/useSubmitGuard';
import { SignInLayout } from './SignInLayout';

type ForgotPasswordScreenProps = { onGoBack: () => void; onCodeSent: (contact: ResetContact) => void };

/** Has a code sent to the account's e-mail address or phone number. */
export function ForgotPasswordScreen({ onGoBack, onCodeSent }: ForgotPasswordScreenProps) {
  const { t } = useLocalization();
  const { guard, isBusy: isSending } = useSubmitGuard();
  const { notice, refusal, say, clear } = useFormNotice();
  const [identifier, setIdentifier] = useState('');

  async function sendCode(contact: ResetContact) {
    clear();
    try {
      await resetPassword(contact, { useAuth: false });
      onCodeSent(contact);
    } catch (failure) {
      reportAuthFailure('reset-password', failure, { note: 'code request' });
      say('error', friendlyAuthMessage(failure, phrase("We couldn't send you a code. Please try again.")));
    }
  }

  async function handleContact() {
    hideKeyboard();
    const kind = classifyIdentifier(identifier);
    if (kind === 'username')
      return say('error', phrase("Enter your account's email address or phone number."));
    await guard(() => sendCode({ [kind]: normalizeIdentifier(identifier, kind, getDeviceRegion()) }));
  }

  return (
    <SignInLayout
      title={t('Forgot your password?')}
      intro={t("We'll send you a code, and you choose a new one.")}
      backLabel={t('Back')}
      onBack={onGoBack}
    >
      <FormInput
        label={t('Email or phone')}
        value={identifier}
        refusal={refusal}
        onChangeText={setIdentifier}
        autoCapitalize="none"
        autoComplete="username"
        autoCorrect={false}
        keyboardType="email-address"
        maxLength={254}
        returnKeyType="go"
        onSubmitEditing={() => void handleContact()}
      />
      <FormMessage notice={notice} />
      <Button title={t('Send code')} size="lg" loading={isSending} onPress={handleContact} />
    </SignInLayout>
  );
}
