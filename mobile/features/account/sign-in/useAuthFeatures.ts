import { getAuthFeatures } from '@corvanta/shared/src/api/client/getAuthFeatures.generated';
import useSWR from 'swr';

/** The ways of signing in that the server offers. Until it has answered, only the password. */
export function useAuthFeatures() {
  const { data, isLoading } = useSWR('auth-features', () => getAuthFeatures({ useAuth: false }), {
    revalidateIfStale: false,
    revalidateOnFocus: false,
    revalidateOnReconnect: false,
    shouldRetryOnError: false,
  });
  return {
    isLoading,
    phoneSignupEnabled: data?.data.phoneSignupEnabled === true,
    smsLoginEnabled: data?.data.smsLoginEnabled === true,
  };
}
