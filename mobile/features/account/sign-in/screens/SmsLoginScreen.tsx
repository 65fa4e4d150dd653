import { phrase } from '@corvanta/shared/src/localization/phrase';
import { toInternationalPhone } from '@corvanta/shared/src/account/contact';
import { sendPhoneCode } from '@corvanta/shared/src/api/client/sendPhoneCode.generated';
import { useState } from 'react';
import { FormInput } from '#/components/inputs/FormInput';
import { Button } from '#/components/kit/Button';
import { haptics } from '#/lib/haptics/haptics';
import { getDeviceRegion } from '#/lib/localization/getDeviceRegion';
import { useLocalization } from '#/lib/localization/useLocalization';
import { friendlyAuthMessage } from '#/lib/session/authErrors';
import { maskPhone, reportAuthFailure } from '#/lib/session/authReports';
import { useAuth } from '#/lib/session/useAuth';
import { hideKeyboard } from '#/platform/keyboard/keyboard';
import { CodeInput } from '../form/CodeInput';
import { FormMessage } from '../form/FormMessage';
import { ResendLink } from '../form/ResendLink';
import { useFormNotice } from '../form/useFormNotice';
import { SmsConsentNote } from '../SmsConsentNote';
import { useSubmitGuard } from '#/hooks/useSubmitGuard';
import { SignInLayout } from './SignInLayout';

/** Signs in with a texted code in place of the password: first the number, then the code. */
export function SmsLoginScreen({ onGoBack }: { onGoBack: () => void }) {
  const { t } = useLocalization();
  const { verifySmsLoginCode } = useAuth();
  const { guard, isBusy: isSending } = useSubmitGuard();
  const { notice, refusal, say, clear, askSession, isAsking } = useFormNotice();
  const [typedPhone, setTypedPhone] = useState('');
  const [code, setCode] = useState('');
  const [textedPhone, setTextedPhone] = useState<string | null>(null);

  async function sendCode(phone: string) {
    clear();
    try {
      await sendPhoneCode({ phone, type: 'login' }, { useAuth: false });
      setTextedPhone(phone);
      setCode(''); // only the newest one is good
      return true;
    } catch (failure) {
      reportAuthFailure('sms-login', failure, { identifier: maskPhone(phone), identifierKind: 'phone' });
      say('error', friendlyAuthMessage(failure, phrase("We couldn't text you a code. Please try again.")));
      return false;
    }
  }

  async function handlePhone() {
    hideKeyboard();
    const phone = toInternationalPhone(typedPhone, getDeviceRegion());
    if (!phone) return say('error', phrase('Enter a phone number, with its country code if it is abroad.'));
    await guard(() => sendCode(phone));
  }

  async function handleCode(phone: string, typed = code) {
    hideKeyboard();
    if (!typed.trim()) return say('error', phrase('Enter the code we sent you.'));
    if (await guard(() => askSession(() => verifySmsLoginCode(phone, typed)))) haptics.success();
  }

  if (textedPhone === null) {
    return (
      <SignInLayout title={t('Sign in by text')} backLabel={t('Back')} onBack={onGoBack}>
        <FormInput
          label={t('Phone number')}
          value={typedPhone}
          refusal={refusal}
          onChangeText={setTypedPhone}
          autoComplete="tel"
          keyboardType="phone-pad"
          returnKeyType="go"
          onSubmitEditing={() => void handlePhone()}
        />
        <SmsConsentNote className="" />
        <FormMessage notice={notice} />
        <Button title={t('Text me a code')} size="lg" loading={isSending} onPress={handlePhone} />
      </SignInLayout>
    );
  }
  return (
    <SignInLayout
      title={t('Check your texts')}
      intro={t('If {contact} has an account, a 6-digit code is on its way.', { contact: textedPhone })}
      backLabel={t('Back')}
      onBack={() => {
        clear();
        setTextedPhone(null);
      }}
    >
      <CodeInput
        label={t('Code')}
        value={code}
        refusal={refusal}
        onChangeText={setCode}
        onComplete={(typed) => void handleCode(textedPhone, typed)}
        onSubmitEditing={() => void handleCode(textedPhone)}
      />
      <FormMessage notice={notice} />
      <Button title={t('Sign in')} size="lg" loading={isAsking} onPress={() => handleCode(textedPhone)} />
      <ResendLink onResend={() => sendCode(textedPhone)} />
    </SignInLayout>
  );
}
