import { getCoachBilling } from '@corvanta/shared/src/api/client/getCoachBilling.generated';
import { getCoachBillingStatus } from '@corvanta/shared/src/api/client/getCoachBillingStatus.generated';
import { getCoachingClientBilling } from '@corvanta/shared/src/api/client/getCoachingClientBilling.generated';
import { getMyCoachingBilling } from '@corvanta/shared/src/api/client/getMyCoachingBilling.generated';
import { getCoachBillingQueryKey } from '#/lib/api/hooks/useGetCoachBilling.generated';
import { getCoachBillingStatusQueryKey } from '#/lib/api/hooks/useGetCoachBillingStatus.generated';
import { getCoachingClientBillingQueryKey } from '#/lib/api/hooks/useGetCoachingClientBilling.generated';
import { getMyCoachingBillingQueryKey } from '#/lib/api/hooks/useGetMyCoachingBilling.generated';
import { coachingHeaders, useCoachingAccountId } from '../data/coachingAccount';
import { useCoachingLiveQuery } from '../data/useCoachingSession';
import { useCoachingQuery } from '../data/useCoachingQuery';

/** Whether the coach who is signed in can be paid. */
export function useCoachBillingStatus() {
  const headers = coachingHeaders(useCoachingAccountId());
  const query = useCoachingLiveQuery();
  return useCoachingQuery(getCoachBillingStatusQueryKey(), () => getCoachBillingStatus(headers), { query });
}

/** Prices, and what all clients were asked for and have paid. */
export function useCoachBilling() {
  const headers = coachingHeaders(useCoachingAccountId());
  const query = useCoachingLiveQuery();
  return useCoachingQuery(getCoachBillingQueryKey(), () => getCoachBilling(headers), { query });
}

export function useClientBilling(clientId: string) {
  const headers = coachingHeaders(useCoachingAccountId());
  const query = useCoachingLiveQuery();
  const key = getCoachingClientBillingQueryKey(clientId);
  return useCoachingQuery(key, () => getCoachingClientBilling(clientId, headers), { query });
}

export function useMyCoachingBilling() {
  const headers = coachingHeaders(useCoachingAccountId());
  const query = useCoachingLiveQuery();
  return useCoachingQuery(getMyCoachingBillingQueryKey(), () => getMyCoachingBilling(headers), { query });
}
