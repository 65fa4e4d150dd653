import { isSectionVisible, type ProfileSection } from '@corvanta/shared/src/people/profile/profileSections';
import type { Account } from '../account/accounts.ts';
import type { ServerContext } from '../context.ts';
import { openAccess } from './access.ts';

/** Whether the caller gets this part of somebody's profile. People see all of their own. */
export const showsSection = (
  context: ServerContext,
  callerId: string,
  owner: Account,
  section: ProfileSection,
): boolean =>
  callerId === owner.userId ||
  (isSectionVisible(owner.settings.creatorProfile?.profileVisibility, section) &&
    !openAccess(context).is('apart', callerId, owner.userId));
