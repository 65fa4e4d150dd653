import { View } from 'react-native';
import { Button } from '#/components/kit/Button';
import { useLocalization } from '#/lib/localization/useLocalization';
import { SignupFields } from '../form/SignupFields';
import { TextLink } from '../form/TextLink';
import { useSignupForm } from '../form/useSignupForm';
import type { ContactMethod } from '../signInRoutes';
import { useAuthFeatures } from '../useAuthFeatures';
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
  const { phoneSignupEnabled } = useAuthFeatures();
  const form = useSignupForm({ start: { contactMethod: initialContactMethod }, onVerificationRequired });
  const { byPhone } = form;

  return (
    <SignInLayout title={t('Create your account')} backLabel={t('Back')} onBack={onGoBack}>
      <SignupFields form={form} />
      <Button title={t('Create account')} size="lg" loading={form.isAsking} onPress={form.submit} />
      <View>
        {(byPhone || phoneSignupEnabled) && (
          <TextLink
            label={t(byPhone ? 'Use an email address instead' : 'Use a phone number instead')}
            onPress={() => form.change({ contactMethod: byPhone ? 'email' : 'phone' })}
          />
        )}
        <TextLink leadIn={t('Already have an account?')} label={t('Sign in')} onPress={onGoBack} />
      </View>
    </SignInLayout>
  );
}
