import type { GarminStatus } from '@corvanta/shared/src/health/GarminStatus';
import { useGetGarminStatus } from '#/lib/api/hooks/useGetGarminStatus.generated';
import { useAuth } from '#/lib/session/useAuth';

const DELETION_ASK_MS = 5000;

const UNKNOWN: GarminStatus = {
  connected: false,
  connectionStatus: null,
  features: { workouts: false, courses: false },
  transferConsentAt: null,
  aiConsent: { granted: false },
  pushes: [],
  attempt: null,
  deletionPending: false,
};

/** How the person stands with their watch's service. While a deletion runs, it is asked for again and again. */
export function useGarminStatus() {
  const { isAuthenticated } = useAuth();
  const { data, error, isLoading, mutate } = useGetGarminStatus({
    shouldFetch: isAuthenticated,
    query: { refreshInterval: (answer) => (answer?.data.deletionPending ? DELETION_ASK_MS : 0) },
  });
  // An answer that an earlier version of the app has stored may lack what came later.
  const status = data && { ...UNKNOWN, ...data.data };
  return { status, hasFailed: error !== undefined, isLoading, mutate };
}
