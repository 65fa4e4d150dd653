import { useLocalization } from '#/lib/localization/useLocalization';
import { phrase, type Phrase } from '@corvanta/shared/src/localization/phrase';
import { isAcceptablePassword, PASSWORD_RULE } from '@corvanta/shared/src/account/password';
import { resetPassword } from '@corvanta/shared/src/api/client/resetPassword.generated';
import { useState } from 'react';
import { ActivityIndicator } from 'react-native';
import { Button } from '#/components/kit/Button';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { haptics } from '#/lib/haptics/haptics';
import { friendlyAuthMessage } from '#/lib/session/authErrors';
import { reportAuthFailure } from '#/lib/session/authReports';
import { useAuth } from '#/lib/session/useAuth';
import { hideKeyboard } from '#/platform/keyboard/keyboard';
import { CodeInput } from '../form/CodeInput';
import { FormMessage } from '../form/FormMessage';
import { PasswordInput } from '../form/PasswordInput';
import { TextLink } from '../form/TextLink';
import { useFormNotice } from '../form/useFormNotice';
import type { ResetContact } from '../reset/resetCode';
import { useResetCode } from '../reset/useResetCode';
import { useSubmitGuard } from '#/hooks/useSubmitGuard';
import { SignInLayout } from './SignInLayout';

type ResetPasswordScreenProps = {
  contact: ResetContact;
  /** From a reset link. */
  token?: string | undefined;
  onGoBack: () => void;
  onRequestNewCode: () => void;
  /** The password is set, but signing in with it has to be done by hand. */
  onSignIn: () => void;
};

export function ResetPasswordScreen({
  contact,
  token,
  onGoBack,
  onRequestNewCode,
  onSignIn,
}: ResetPasswordScreenProps) {
  const { t } = useLocalization();
  const { state, isBusy, submitCode } = useResetCode(contact, token);
  const layout = { backLabel: t('Back'), onBack: onGoBack };
  switch (state.at) {
    case 'opening':
      return (
        <SignInLayout title={t('Checking your link')} {...layout}>
          <Spinner />
        </SignInLayout>
      );
    case 'needs-code':
      return (
        <SignInLayout
          title={t('Enter your code')}
          {...(!token && { intro: t(whereToLook(contact)) })}
          {...layout}
        >
          <CodeForm message={state.message} isBusy={isBusy} onSubmit={submitCode} />
          <TextLink label={t('Request a new code')} onPress={onRequestNewCode} />
        </SignInLayout>
      );
    case 'ready':
      return (
        <SignInLayout title={t('Choose a new password')} intro={t(PASSWORD_RULE)} {...layout}>
          <NewPasswordForm contact={contact} code={state.code} onSignIn={onSignIn} />
        </SignInLayout>
      );
  }
}

const whereToLook = ({ email, phone }: ResetContact) =>
  phrase('If {contact} has an account, a 6-digit code is on its way.', {
    contact: phone ?? email ?? phrase('your contact'),
  });

function Spinner() {
  const { t } = useLocalization();
  const { primary } = useThemeColors();
  return <ActivityIndicator size="large" color={primary} accessibilityLabel={t('Checking')} />;
}

type CodeFormProps = { message: Phrase | null; isBusy: boolean; onSubmit: (code: string) => Promise<void> };

function CodeForm({ message, isBusy, onSubmit }: CodeFormProps) {
  const { t } = useLocalization();
  const [code, setCode] = useState('');
  const refusal = message && !isBusy ? t(message) : null;
  const submit = (typed = code) => {
    hideKeyboard();
    return onSubmit(typed);
  };
  return (
    <>
      <CodeInput
        label={t('Code')}
        value={code}
        refusal={refusal}
        onChangeText={setCode}
        onComplete={(typed) => void submit(typed)}
        onSubmitEditing={() => void submit()}
      />
      <FormMessage notice={refusal ? { kind: 'error', text: refusal } : null} />
      <Button
        title={t('Continue')}
        size="lg"
        loading={isBusy}
        disabled={code.trim().length !== 6}
        onPress={() => submit()}
      />
    </>
  );
}

type NewPasswordFormProps = { contact: ResetContact; code: string; onSignIn: () => void };

/** Sets the password and signs in with it, because the person has just proved who they are. */
function NewPasswordForm({ contact, code, onSignIn }: NewPasswordFormProps) {
  const { t } = useLocalization();
  const { login } = useAuth();
  const { guard, isBusy: isSaving } = useSubmitGuard();
  const { notice, refusal, say, clear } = useFormNotice();
  const [password, setPassword] = useState('');
  const { email, phone } = contact;

  async function savePassword() {
    clear();
    try {
      await resetPassword({ ...(phone ? { phone } : { email }), token: code, password }, { useAuth: false });
      haptics.success();
      const { status } = await login(phone ?? email ?? '', password);
      if (status !== 'authenticated') onSignIn();
    } catch (failure) {
      reportAuthFailure('reset-password', failure, { ...(email && { email }), note: 'new password' });
      say(
        'error',
        friendlyAuthMessage(failure, phrase("We couldn't save your new password. Please try again.")),
      );
    }
  }

  async function handlePassword() {
    hideKeyboard();
    if (!isAcceptablePassword(password)) return say('error', PASSWORD_RULE);
    await guard(savePassword);
  }

  return (
    <>
      <PasswordInput
        label={t('New password')}
        value={password}
        refusal={refusal}
        onChangeText={setPassword}
        autoComplete="new-password"
        returnKeyType="go"
        onSubmitEditing={() => void handlePassword()}
      />
      <FormMessage notice={notice} />
      <Button title={t('Save password')} size="lg" loading={isSaving} onPress={handlePassword} />
    </>
  );
}
