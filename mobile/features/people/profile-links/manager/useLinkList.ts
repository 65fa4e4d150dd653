import type { CreatorProfileLink } from '@corvanta/shared/src/people/profile/CreatorProfileLink';
import { useState } from 'react';
import { useDraft } from '#/components/draft/useDraft';
import { createUuidV4 } from '#/lib/ids/recordIds';
import { invitePages, linkGroups } from '../invitePageSettings';

/** A link with the name by which lists are joined: its id, which a new one gets here. */
export interface ListedLink extends CreatorProfileLink {
  key: string;
}

const toListed = (link: CreatorProfileLink): ListedLink => ({
  ...link,
  key: link.creatorProfileLinkId ?? createUuidV4(),
});

/** The links that somebody is putting together. Nothing of it is on the server before they save. */
export function useLinkList(stored: readonly CreatorProfileLink[]) {
  const [opened] = useState(() => ({ links: stored.map(toListed) }));
  const { fields, change: keep, forget, isChanged, draftId } = useDraft('profile-links', opened);
  const { links } = fields;
  const change = (next: readonly ListedLink[]) => keep({ links: [...next] });
  return {
    opened: opened.links,
    links,
    isChanged,
    draftId,
    forget,
    /** Takes a link back from its editor. */
    place(edited: CreatorProfileLink, key: string | null) {
      const id = key ?? createUuidV4();
      const link = { ...edited, key: id, creatorProfileLinkId: id };
      const index = links.findIndex((one) => one.key === key);
      if (index === -1 && invitePages.isInvitedYouUrl(link.url)) change([link, ...links]);
      else change(linkGroups.placeProfileLink(links, link, index === -1 ? null : index));
    },
    reorder: (keys: readonly string[]) =>
      change(keys.flatMap((key) => links.find((one) => one.key === key) ?? [])),
    move(key: string, by: 1 | -1) {
      const from = links.findIndex((one) => one.key === key);
      const moved = links[from];
      if (moved) change(links.toSpliced(from, 1).toSpliced(from + by, 0, moved));
    },
    setActive: (key: string, isActive: boolean) =>
      change(links.map((one) => (one.key === key ? { ...one, isActive } : one))),
    remove: (key: string) => change(links.filter((one) => one.key !== key)),
  };
}
