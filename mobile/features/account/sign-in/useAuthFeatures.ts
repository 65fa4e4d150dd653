import { getAuthFeatures } from '@corvanta/shared/src/api/client/getAuthFeatures.generated';
import useSWR from 'swr';

/** Which ways of signing in the server offers. Until it has said so, none but the password. */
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
