import type { CreatorProfileLink } from '@corvanta/shared/src/creator/CreatorProfileLink';
import { useState } from 'react';
import { createUuidV4 } from '#/lib/ids/recordIds';
import { invitePages, linkGroups } from '../invitePageSettings';

/** A link with a name of its own in the list, which a new one needs before the server gives it an id. */
export interface ListedLink extends CreatorProfileLink {
  key: string;
}

const toListed = (link: CreatorProfileLink): ListedLink => ({
  ...link,
  key: link.creatorProfileLinkId ?? createUuidV4(),
});

/** The links that somebody is putting together. Nothing of it is stored before they save. */
export function useLinkList(stored: readonly CreatorProfileLink[]) {
  const [opened] = useState(stored);
  const [links, setLinks] = useState(() => stored.map(toListed));
  const [isDirty, setDirty] = useState(false);
  const change = (next: readonly ListedLink[]) => {
    setLinks([...next]);
    setDirty(true);
  };
  return {
    opened,
    links,
    isDirty,
    markSaved: () => setDirty(false),
    /** Takes a link back from its editor. */
    place(edited: CreatorProfileLink, key: string | null) {
      const link = { ...edited, key: key ?? createUuidV4() };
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
