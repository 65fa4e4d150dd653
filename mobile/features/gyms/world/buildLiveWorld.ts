import type { LiveOrg, MyOrgs } from '@corvanta/shared/src/gyms/LiveOrg';
import { nicheFromCode } from '@corvanta/shared/src/gyms/gymNiches';
import { phrase } from '@corvanta/shared/src/localization/phrase';
import { gymContextId } from './gymContextId';
import type { Gym, LiveWorld } from './GymWorld';

export const PERSONAL_CONTEXT_ID = 'personal';

/** What somebody runs and works for, as the server lists it. */
export const buildLiveWorld = (
  { orgs, invitations }: MyOrgs,
  personalName: string,
  picture?: string | null,
): LiveWorld => ({
  personal: {
    kind: 'personal',
    id: PERSONAL_CONTEXT_ID,
    name: personalName,
    subtitle: phrase('Personal athlete'),
    ...(picture && { picture }),
  },
  gyms: orgs.map(toGym),
  contexts: orgs.map((live) => ({
    kind: 'gym',
    id: gymContextId(live.orgId),
    gymId: live.orgId,
    name: live.name,
    role: live.viewer.role ?? null,
    live,
  })),
  invitations,
});

const toGym = ({
  orgId,
  name,
  shortName,
  brandAccent,
  brandOnAccent,
  city,
  region,
  niche,
}: LiveOrg): Gym => ({
  id: orgId,
  name,
  shortName: shortName || name,
  brandColor: brandAccent,
  onBrandText: brandOnAccent,
  city: [city, region].filter(Boolean).join(', '),
  shares: [],
  ...(nicheFromCode(niche) === 'club' && { club: true }),
});
