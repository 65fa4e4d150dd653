import { phrase, type Phrase } from '@corvanta/shared/src/localization/phrase';
import { Icon } from '#/components/type/Icon';
import { useLocalization } from '#/lib/localization/useLocalization';
import type { SignInProvider } from './ProviderButton';
import type { ContactMethod } from './signInRoutes';
import { useAuthFeatures } from './useAuthFeatures';

const LABELS: Record<ContactMethod, Phrase> = {
  email: phrase('Continue with email'),
  phone: phrase('Continue with phone'),
};

/** The ways to sign up that the server offers. */
export function useSignInProviders(): (SignInProvider & { method: ContactMethod })[] {
  const { t } = useLocalization();
  const { phoneSignupEnabled } = useAuthFeatures();
  const methods: ContactMethod[] = phoneSignupEnabled ? ['email', 'phone'] : ['email'];
  return methods.map((method) => ({
    method,
    label: t(LABELS[method]),
    icon: <Icon name={method === 'email' ? 'mail' : 'call'} size={20} />,
  }));
}
