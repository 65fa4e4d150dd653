/*
 * Builds the rows of a list for adding people: followed people first, then search results, each
 * group under its heading. Both groups share one set of ids, so somebody found in both appears
 * only among the followed.
 */
import type { PublicProfile } from '../../account/PublicProfile.ts';

/** Somebody who can be added to a squad. */
export interface SquadCandidate {
  creatorProfileId: string;
  displayName: string;
  username: string | null;
  avatarUrl: string | null;
  isMember: boolean;
}

export type SquadCandidateRow =
  | { type: 'section'; key: string; title: string }
  | { type: 'candidate'; key: string; candidate: SquadCandidate };

interface Candidates {
  /** Whom the person follows. */
  buddies: readonly Partial<PublicProfile>[];
  searchResults: readonly Partial<PublicProfile>[];
  memberIds: readonly string[];
  myCreatorProfileId?: string | undefined;
  followingLabel: string;
  othersLabel: string;
}

/** People to add, each once, and never the person themselves. */
export function buildSquadCandidateRows({
  buddies,
  searchResults,
  memberIds,
  myCreatorProfileId,
  followingLabel,
  othersLabel,
}: Candidates): SquadCandidateRow[] {
  // Starting with the person's own id keeps them out of both sections. An undefined id does no
  // harm, as people without an id are skipped anyway.
  const seen = new Set([myCreatorProfileId]);
  const section = (
    prefix: 'following' | 'other',
    sectionKey: string,
    title: string,
    people: typeof buddies,
  ): SquadCandidateRow[] => {
    const rows = people.flatMap((person): SquadCandidateRow[] => {
      const { creatorProfileId: id, displayName, userName, profilePhoto } = person;
      if (!id || seen.has(id)) return [];
      seen.add(id);
      // An empty display name gives way to the user name. Existing members stay in the list and
      // are only marked.
      const candidate = {
        creatorProfileId: id,
        displayName: displayName || userName || 'Corvanta member',
        username: userName ?? null,
        avatarUrl: profilePhoto?.fileUrl ?? null,
        isMember: memberIds.includes(id),
      };
      return [{ type: 'candidate', key: `${prefix}-${id}`, candidate }];
    });
    // A section whose people were all left out gets no heading either.
    return rows.length > 0 ? [{ type: 'section', key: sectionKey, title }, ...rows] : [];
  };
  return [
    ...section('following', 'section-following', followingLabel, buddies),
    ...section('other', 'section-others', othersLabel, searchResults),
  ];
}
