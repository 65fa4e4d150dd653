import { viewerCan } from '@corvanta/shared/src/gyms/team/orgRights';
import { ORG_PERMISSION } from '@corvanta/shared/src/gyms/team/orgRoles.table';
import { type Phrase, phrase } from '@corvanta/shared/src/localization/phrase';
import type { GymContext } from '#/features/gyms/world/GymWorld';
import { type PaneTab, paneTabLabel } from './paneTabs';

/** What a tab says to those whose role has nothing to do there. */
export function notHereCopy(tab: PaneTab, gym: string): { title: Phrase; body: Phrase } {
  return tab === 'team'
    ? {
        title: phrase('Team is with the owner and admins'),
        body: phrase('Ask them to add people or change roles at {gym}.', { gym }),
      }
    : {
        title: phrase('{things} aren’t part of your role', { things: paneTabLabel(tab) }),
        body: phrase('Ask an owner or admin at {gym} if you need them.', { gym }),
      };
}

/** What the menu of the pane has for somebody. Whoever only works at one gym needs none. */
export function gymMenuOffers(contexts: readonly GymContext[], active: GymContext | undefined) {
  const gyms = contexts.filter((context) => context.kind === 'gym');
  const runsOne = gyms.some(
    ({ live }) => !live || live.viewer.role === 'OWNER' || live.viewer.isPlatformAdmin,
  );
  const live = active?.kind === 'gym' ? active.live : undefined;
  const offers = {
    addGym: gyms.length !== 1 || runsOne,
    settings: live !== undefined && viewerCan(live.viewer, ORG_PERMISSION.settingsEdit),
    switch: gyms.length > 1,
  };
  return { ...offers, menu: Object.values(offers).some(Boolean) };
}
