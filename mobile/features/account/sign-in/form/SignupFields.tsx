import { sanitizeUsername } from '@corvanta/shared/src/account/userName';
import { useRef } from 'react';
import type { TextInputInstance } from 'react-native';
import { FormInput } from '#/components/inputs/FormInput';
import { useLocalization } from '#/lib/localization/useLocalization';
import { SmsConsentNote } from '../SmsConsentNote';
import { AvailabilityMark } from './AvailabilityMark';
import { FormMessage } from './FormMessage';
import { PasswordInput } from './PasswordInput';
import { TypingLight } from './TypingLight';
import type { SignupForm } from './useSignupForm';

interface SignupFieldsProps {
  form: SignupForm;
  /** The handle was chosen elsewhere. */
  hasHandle?: boolean;
  /** Whoever has asked for the fields goes on in the first one. */
  startsInField?: boolean;
}

export function SignupFields({ form, hasHandle = false, startsInField = false }: SignupFieldsProps) {
  const { t } = useLocalization();
  const contactField = useRef<TextInputInstance>(null);
  const passwordField = useRef<TextInputInstance>(null);
  const { values, change } = form;
  const hasFieldError = (['handle', 'contact', 'password'] as const).some((field) => form.errorOf(field));
  const contact = {
    ref: contactField,
    autoFocus: startsInField && hasHandle,
    error: form.errorOf('contact'),
    // Where nothing is wrong with a field by itself, the server minds the address.
    refusal: hasFieldError ? null : form.refusal,
    onNext: () => passwordField.current?.focus(),
    trailing: <AvailabilityMark {...form.contactCheck} />,
  };
  return (
    <>
      {!hasHandle && (
        <TypingLight text={values.handle}>
          <FormInput
            label={t('Handle')}
            value={values.handle}
            onChangeText={(text) => change({ handle: sanitizeUsername(text) })}
            autoCapitalize="none"
            autoComplete="username-new"
            autoCorrect={false}
            autoFocus={startsInField}
            error={form.errorOf('handle')}
            onNext={() => contactField.current?.focus()}
            trailing={<AvailabilityMark {...form.handleCheck} />}
          />
        </TypingLight>
      )}
      <TypingLight text={form.byPhone ? values.phone : values.email}>
        {form.byPhone ? (
          <FormInput
            {...contact}
            label={t('Phone number')}
            value={values.phone}
            onChangeText={(phone) => change({ phone })}
            autoComplete="tel"
            keyboardType="phone-pad"
          />
        ) : (
          <FormInput
            {...contact}
            label={t('Email')}
            value={values.email}
            onChangeText={(email) => change({ email })}
            autoCapitalize="none"
            autoComplete="email"
            autoCorrect={false}
            keyboardType="email-address"
            maxLength={254}
          />
        )}
      </TypingLight>
      {form.byPhone && <SmsConsentNote className="" />}
      <TypingLight text={values.password}>
        <PasswordInput
          ref={passwordField}
          label={t('Password')}
          value={values.password}
          onChangeText={(password) => change({ password })}
          autoComplete="new-password"
          error={form.errorOf('password')}
          returnKeyType="go"
          onSubmitEditing={() => void form.submit()}
        />
      </TypingLight>
      <FormMessage notice={form.notice} />
    </>
  );
}
