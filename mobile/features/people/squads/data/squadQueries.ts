import type { CreatorSquad } from '@corvanta/shared/src/people/squads/CreatorSquad';
import { useCallback, useMemo } from 'react';
import { useSWRConfig } from 'swr';
import { getCreatorSquadQueryKey } from '#/lib/api/hooks/useGetCreatorSquad.generated';
import { getCreatorSquadsQueryKey, useGetCreatorSquads } from '#/lib/api/hooks/useGetCreatorSquads.generated';
import { useAuth } from '#/lib/session/useAuth';
import { useExternalStore } from '#/lib/stores/useExternalStore';
import { emulatedNoSquads } from '../emulatedNoSquads';

export type KnownSquad = CreatorSquad & { creatorSquadId: string };

/** The squads to which the person belongs. Null until they have been read once. */
export function useMySquads() {
  const isSignedIn = Boolean(useAuth().authData);
  const isEmulated = useExternalStore(emulatedNoSquads);
  const { data, error, mutate } = useGetCreatorSquads({ shouldFetch: isSignedIn });
  const squads = useMemo(
    () =>
      data
        ? (isEmulated ? [] : data.data).filter((squad): squad is KnownSquad => Boolean(squad.creatorSquadId))
        : null,
    [data, isEmulated],
  );
  return { squads, hasFailed: Boolean(error) && !data, refresh: mutate };
}

/** Reads a squad and the list of squads anew, after something has changed. */
export function useRefreshSquads() {
  const { mutate } = useSWRConfig();
  return useCallback(
    async (squadId?: string) => {
      if (squadId) await mutate(getCreatorSquadQueryKey(squadId));
      await mutate(getCreatorSquadsQueryKey());
    },
    [mutate],
  );
}
