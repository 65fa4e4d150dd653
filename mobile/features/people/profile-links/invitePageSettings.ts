import { createInvitePages } from '@corvanta/shared/src/people/profile/invitePages';
import { createLinkGroups } from '@corvanta/shared/src/people/profile/linkGroups';

/** An outside service for invitation pages. Builds that name none don't offer it. */
export const INVITE_PAGE_HOST = process.env.EXPO_PUBLIC_INVITE_PAGE_HOST ?? '';
export const INVITED_YOU_TITLE = process.env.EXPO_PUBLIC_INVITE_PAGE_TITLE || INVITE_PAGE_HOST;

export const invitePages = createInvitePages(INVITE_PAGE_HOST);
export const linkGroups = createLinkGroups(invitePages.isInvitedYouUrl);
