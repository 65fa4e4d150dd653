import { checkInToMyGym } from '@corvanta/shared/src/api/client/checkInToMyGym.generated';
import { checkOutOfMyGym } from '@corvanta/shared/src/api/client/checkOutOfMyGym.generated';
import { declineMyGym } from '@corvanta/shared/src/api/client/declineMyGym.generated';
import { getMyGyms } from '@corvanta/shared/src/api/client/getMyGyms.generated';
import { joinMyGym } from '@corvanta/shared/src/api/client/joinMyGym.generated';
import { leaveMyGym } from '@corvanta/shared/src/api/client/leaveMyGym.generated';
import { useMemo } from 'react';
import { useSWRConfig } from 'swr';
import { getCreatorSquadsQueryKey } from '#/lib/api/hooks/useGetCreatorSquads.generated';
import { getMyGymBillingQueryKey } from '#/lib/api/hooks/useGetMyGymBilling.generated';
import { getMyGymClassesQueryKey } from '#/lib/api/hooks/useGetMyGymClasses.generated';
import { getMyGymsQueryKey } from '#/lib/api/hooks/useGetMyGyms.generated';
import { passIfGone } from '#/lib/client/apiErrors';

type MyGymsAnswer = Awaited<ReturnType<typeof getMyGyms>>;

/** What members do in their gyms. Each resolves once the server has accepted it, and rejects with its refusal. */
export function useMyGymsActions() {
  const { mutate } = useSWRConfig();
  return useMemo(() => {
    const refresh = async () => {
      await mutate(getMyGymsQueryKey(), getMyGyms(), { revalidate: false });
    };
    /** Reads everything of one gym anew. Never rejects: what was done counts also where this fails. */
    const refreshGym = async (orgId: string) => {
      await Promise.allSettled([
        refresh(),
        mutate(getMyGymClassesQueryKey(orgId)),
        mutate(getMyGymBillingQueryKey(orgId)),
      ]);
    };
    const refreshAll = async () => {
      await Promise.allSettled([refresh(), mutate(getCreatorSquadsQueryKey())]);
    };
    const changeAnswer = (change: (mine: MyGymsAnswer['data']) => MyGymsAnswer['data']) =>
      mutate<MyGymsAnswer>(
        getMyGymsQueryKey(),
        (answer) => answer && { ...answer, data: change(answer.data) },
        {
          revalidate: false,
        },
      );
    return {
      refresh,
      refreshGym,
      checkIn: async (orgId: string) => {
        await checkInToMyGym(orgId);
        await refreshGym(orgId);
      },
      checkOut: async (orgId: string) => {
        await checkOutOfMyGym(orgId);
        await refreshGym(orgId);
      },
      join: async (orgId: string) => {
        await joinMyGym(orgId);
        await refreshAll();
      },
      decline: async (orgId: string) => {
        await declineMyGym(orgId, { once: {} }).catch(passIfGone);
        await changeAnswer((mine) => ({
          ...mine,
          invitations: mine.invitations.filter(({ org }) => org.orgId !== orgId),
        }));
        void refreshAll();
      },
      leave: async (orgId: string) => {
        await leaveMyGym(orgId, { once: {} }).catch(passIfGone);
        // Nothing of it stays on the device, also when the connection ends now.
        await changeAnswer((mine) => ({ ...mine, gyms: mine.gyms.filter(({ org }) => org.orgId !== orgId) }));
        for (const key of [getMyGymClassesQueryKey(orgId), getMyGymBillingQueryKey(orgId)]) {
          await mutate(key, undefined, { revalidate: false });
        }
        void refreshAll();
      },
    };
  }, [mutate]);
}
