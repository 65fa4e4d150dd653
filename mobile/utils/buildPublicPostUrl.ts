import type { UserPost } from '@corvanta/shared/src/people/userPosts';
import { SITE_ORIGIN } from '#/lib/site/siteOrigin';
import { withReferrer } from './withReferrer';

interface LinkOptions {
  origin?: string;
  /** Who shares it. */
  refUsername?: string | null | undefined;
}

/** The post's page on the public site. */
export function buildPublicPostUrl(
  { userPostId, creatorProfile }: Pick<UserPost, 'userPostId' | 'creatorProfile'>,
  { origin = SITE_ORIGIN, refUsername }: LinkOptions = {},
): string | null {
  const id = userPostId?.trim();
  if (!id) return null;
  const author = creatorProfile?.userName?.trim();
  const path = [...(author ? [author] : []), id].map((part) => encodeURIComponent(part)).join('/');
  return withReferrer(`${origin}/post/${path}`, refUsername);
}
