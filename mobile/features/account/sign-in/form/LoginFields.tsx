import { useRef } from 'react';
import type { TextInputInstance } from 'react-native';
import { FormInput } from '#/components/inputs/FormInput';
import { createLazyPart } from '#/components/lazy/createLazyPart';
import { isKnownDevice } from '#/lib/client/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { FormMessage } from './FormMessage';
import { PasswordInput } from './PasswordInput';
import { TypingLight } from './TypingLight';
import type { LoginForm } from './useLoginForm';

/** It asks the device's records, which no stranger waits for. */
const UnsentNote = createLazyPart(async () => (await import('../../sign-out/UnsentNote')).UnsentNote);

export function LoginFields({ form }: { form: LoginForm }) {
  const { t } = useLocalization();
  const passwordField = useRef<TextInputInstance>(null);
  return (
    <>
      {isKnownDevice() && <UnsentNote />}
      <TypingLight text={form.identifier}>
        <FormInput
          label={t('Email, phone, or username')}
          value={form.identifier}
          refusal={form.refusal}
          onChangeText={form.setIdentifier}
          maxLength={254}
          autoCapitalize="none"
          autoComplete="username"
          autoCorrect={false}
          keyboardType="email-address"
          onNext={() => passwordField.current?.focus()}
        />
      </TypingLight>
      <TypingLight text={form.password}>
        <PasswordInput
          ref={passwordField}
          label={t('Password')}
          value={form.password}
          onChangeText={form.setPassword}
          autoComplete="current-password"
          returnKeyType="go"
          onSubmitEditing={() => void form.submit()}
        />
      </TypingLight>
      <FormMessage notice={form.notice} />
    </>
  );
}
