import type { Phrase } from '@corvanta/shared/src/localization/phrase';
import { sanitizeUsername } from '@corvanta/shared/src/account/userName';
import { useRef, useState } from 'react';
import { type TextInputInstance, View } from 'react-native';
import { FormInput } from '#/components/inputs/FormInput';
import { Button } from '#/components/kit/Button';
import { haptics } from '#/lib/haptics/haptics';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useAuth } from '#/lib/session/useAuth';
import { hideKeyboard } from '#/platform/keyboard/keyboard';
import { AvailabilityMark } from '../form/AvailabilityMark';
import { FormMessage } from '../form/FormMessage';
import { PasswordInput } from '../form/PasswordInput';
import {
  type SignupForm,
  findFieldErrors,
  findSignupProblem,
  findTakenFields,
  toSignupArguments,
} from '../form/signupForm';
import { TextLink } from '../form/TextLink';
import { useAvailability } from '../form/useAvailability';
import { useFormNotice } from '../form/useFormNotice';
import type { ContactMethod } from '../signInRoutes';
import { SmsConsentNote } from '../SmsConsentNote';
import { useAuthFeatures } from '../useAuthFeatures';
import { useSubmitGuard } from '#/hooks/useSubmitGuard';
import { SignInLayout } from './SignInLayout';

type SignupScreenProps = {
  initialContactMethod?: ContactMethod | undefined;
  onGoBack: () => void;
  onVerificationRequired: () => void;
};

export function SignupScreen({
  initialContactMethod = 'email',
  onGoBack,
  onVerificationRequired,
}: SignupScreenProps) {
  const { t } = useLocalization();
  const { signup } = useAuth();
  const { phoneSignupEnabled } = useAuthFeatures();
  const { guard } = useSubmitGuard();
  const { notice, say, clear, askSession, isAsking } = useFormNotice();
  const [isSubmitted, setSubmitted] = useState(false);
  const contactField = useRef<TextInputInstance>(null);
  const passwordField = useRef<TextInputInstance>(null);
  const [form, setForm] = useState<SignupForm>({
    handle: '',
    contactMethod: initialContactMethod,
    email: '',
    phone: '',
    password: '',
  });
  const change = (part: Partial<SignupForm>) => {
    clear();
    setForm((current) => ({ ...current, ...part }));
  };
  const handleCheck = useAvailability('handle', form.handle);
  const byPhone = form.contactMethod === 'phone';
  const contactCheck = useAvailability(form.contactMethod, byPhone ? form.phone : form.email);
  const available = { handle: handleCheck.available, contact: contactCheck.available };
  const errors = { ...findTakenFields(form, available), ...(isSubmitted && findFieldErrors(form)) };
  const translated = (text: Phrase | undefined) => text && t(text);

  async function handleSignup() {
    hideKeyboard();
    setSubmitted(true);
    const problem = findSignupProblem(form, available);
    if (problem) return say('error', problem);
    const outcome = await guard(() => askSession(() => signup(...toSignupArguments(form))));
    if (outcome?.status === 'authenticated') haptics.success();
    if (outcome?.status === 'verification-required') onVerificationRequired();
  }

  return (
    <SignInLayout title={t('Create your account')} backLabel={t('Back')} onBack={onGoBack}>
      <FormInput
        label={t('Handle')}
        value={form.handle}
        onChangeText={(text) => change({ handle: sanitizeUsername(text) })}
        autoCapitalize="none"
        autoComplete="username-new"
        autoCorrect={false}
        error={translated(errors.handle)}
        onNext={() => contactField.current?.focus()}
        trailing={<AvailabilityMark {...handleCheck} />}
      />
      {byPhone ? (
        <FormInput
          ref={contactField}
          label={t('Phone number')}
          value={form.phone}
          onChangeText={(phone) => change({ phone })}
          autoComplete="tel"
          keyboardType="phone-pad"
          error={translated(errors.contact)}
          onNext={() => passwordField.current?.focus()}
          trailing={<AvailabilityMark {...contactCheck} />}
        />
      ) : (
        <FormInput
          ref={contactField}
          label={t('Email')}
          value={form.email}
          onChangeText={(email) => change({ email })}
          autoCapitalize="none"
          autoComplete="email"
          autoCorrect={false}
          keyboardType="email-address"
          maxLength={254}
          error={translated(errors.contact)}
          onNext={() => passwordField.current?.focus()}
          trailing={<AvailabilityMark {...contactCheck} />}
        />
      )}
      {byPhone && <SmsConsentNote className="" />}
      <PasswordInput
        ref={passwordField}
        label={t('Password')}
        value={form.password}
        onChangeText={(password) => change({ password })}
        autoComplete="new-password"
        error={translated(errors.password)}
        returnKeyType="go"
        onSubmitEditing={() => void handleSignup()}
      />
      <FormMessage notice={notice} />
      <Button title={t('Create account')} size="lg" loading={isAsking} onPress={handleSignup} />
      <View>
        {(byPhone || phoneSignupEnabled) && (
          <TextLink
            label={t(byPhone ? 'Use an email address instead' : 'Use a phone number instead')}
            onPress={() => change({ contactMethod: byPhone ? 'email' : 'phone' })}
          />
        )}
        <TextLink leadIn={t('Already have an account?')} label={t('Sign in')} onPress={onGoBack} />
      </View>
    </SignInLayout>
  );
}
