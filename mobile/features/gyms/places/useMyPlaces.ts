import { joinGymLocation } from '@corvanta/shared/src/api/client/joinGymLocation.generated';
import { removeCreatorSquadItem } from '@corvanta/shared/src/api/client/removeCreatorSquadItem.generated';
import type { CreatorSquad } from '@corvanta/shared/src/people/squads/CreatorSquad';
import { useGetCreatorSquads } from '#/lib/api/hooks/useGetCreatorSquads.generated';
import { useAuth } from '#/lib/session/useAuth';
import { passIfGone } from '#/lib/client/apiErrors';

/** A place at which somebody trains: the squad of everybody who does. */
export type PlaceSquad = CreatorSquad & { creatorSquadId: string };

const isPlace = (squad: CreatorSquad): squad is PlaceSquad =>
  Boolean(squad.creatorSquadId && (squad.gymLocationId || squad.orgId));

/** The gyms on the person's list. The changes reject when the server refuses, and the list stays as it was. */
export function useMyPlaces() {
  const { authData } = useAuth();
  const { data, error, mutate } = useGetCreatorSquads({ shouldFetch: Boolean(authData) });
  return {
    places: data?.data.filter(isPlace) ?? null,
    hasFailed: Boolean(error) && !data,
    refresh: mutate,
    add: async (gymLocationId: string) => {
      await joinGymLocation(gymLocationId);
      await mutate();
    },
    remove: async ({ creatorSquadId }: PlaceSquad) => {
      const ownId = authData?.userInfo.creatorProfileId ?? 'me';
      await removeCreatorSquadItem(creatorSquadId, ownId, { once: {} }).catch(passIfGone);
      await mutate();
    },
  };
}
