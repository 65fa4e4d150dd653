import { type Phrase, phrase } from '../../localization/phrase.ts';
import { wholeText } from '../../units/numberText.ts';
import { firstNameOf } from '../../text/firstNameOf.ts';
import type { RosterFilter, RosterMember } from './MemberFile.ts';

interface FilterWords {
  chip: Phrase;
  counted: (count: string) => Phrase;
  empty: Phrase;
}

const PEOPLE = (count: string) => (count === '1' ? phrase('1 person') : phrase('{count} people', { count }));

export const ROSTER_FILTERS = {
  ALL: { chip: phrase('Everyone'), counted: PEOPLE, empty: phrase('No members on this page yet.') },
  ACTIVE: {
    chip: phrase('Active'),
    counted: (count) => phrase('{count} active', { count }),
    empty: phrase('No active memberships yet.'),
  },
  INVITED: {
    chip: phrase('Invited'),
    counted: (count) => phrase('{count} invited', { count }),
    empty: phrase('No invitations waiting on an answer.'),
  },
  TRIAL: {
    chip: phrase('Trial'),
    counted: (count) => phrase('{count} on trial', { count }),
    empty: phrase('Nobody is on a trial right now.'),
  },
  PAST_DUE: {
    chip: phrase('Past due'),
    counted: (count) => phrase('{count} past due', { count }),
    empty: phrase('Nobody is past due. Everyone’s square.'),
  },
  FROZEN: {
    chip: phrase('Frozen', 'member'),
    counted: (count) => phrase('{count} frozen', { count }),
    empty: phrase('No memberships are frozen.'),
  },
  FORMER: {
    chip: phrase('Former'),
    counted: (count) => phrase('{count} cancelled', { count }),
    empty: phrase('Nobody has left or cancelled.'),
  },
} satisfies Record<RosterFilter, FilterWords>;

export const rosterMatchedLine = (count: number, filter: RosterFilter): Phrase =>
  ROSTER_FILTERS[filter].counted(wholeText(count));

/** Why nobody is listed. `coach` is the chosen coach's chip. */
export function emptyRosterLine(filter: RosterFilter, isNarrowed: boolean, coach?: string): Phrase {
  if (coach && filter === 'ALL') return phrase('Nobody is assigned to {coach} yet.', { coach });
  return isNarrowed ? phrase('No members match that filter.') : ROSTER_FILTERS[filter].empty;
}

/** A row's state in a word: what the desk must know first. */
export function rosterStatusLabel({
  status,
  membershipStatus,
  checkedInNow,
  needsPass,
}: Pick<RosterMember, 'status' | 'membershipStatus' | 'checkedInNow' | 'needsPass'>): Phrase {
  switch (status) {
    case 'INVITED':
      return phrase('Invited');
    case 'DECLINED':
      return phrase('Said no');
    case 'LEFT':
      return phrase('Left', 'the gym');
    case 'ACTIVE':
      if (checkedInNow) return phrase('In now');
      return needsPass && (membershipStatus === 'ACTIVE' || membershipStatus === 'TRIAL')
        ? phrase('No pass')
        : MEMBERSHIP_LABELS[membershipStatus];
  }
}

export const MEMBERSHIP_LABELS = {
  ACTIVE: phrase('Active'),
  TRIAL: phrase('Trial'),
  PAST_DUE: phrase('Past due'),
  FROZEN: phrase('Frozen', 'member'),
  CANCELLED: phrase('Cancelled'),
} satisfies Record<RosterMember['membershipStatus'], Phrase>;

/** Short names for chips: first names, with an initial where two coaches share one. */
export function coachChipNames(
  coaches: readonly { staffId: string; displayName: string }[],
): Map<string, string> {
  const names = coaches.map(({ staffId, displayName }) => {
    const words = displayName
      .trim()
      .replace(/^coach\s+/i, '')
      .split(/\s+/)
      .filter(Boolean);
    return { staffId, first: words[0] ?? displayName, last: words.length > 1 ? (words.at(-1) ?? '') : '' };
  });
  const isShared = (name: string) =>
    names.filter(({ first }) => first.toLowerCase() === name.toLowerCase()).length > 1;
  return new Map(
    names.map(({ staffId, first, last }) => [
      staffId,
      last && isShared(first) ? `${first} ${last.charAt(0).toUpperCase()}.` : first,
    ]),
  );
}

interface RemovalCopy {
  action: Phrase;
  title: Phrase;
  message: Phrase;
  done: Phrase;
  doneDetail: Phrase;
}

/** What taking somebody off the roster means, before and after it is done. */
export function removalCopy(member: Pick<RosterMember, 'name' | 'status'>, gym: string): RemovalCopy {
  const { name } = member;
  const first = firstNameOf(name);
  if (member.status === 'INVITED') {
    return {
      action: phrase('Cancel invitation'),
      title: phrase('Cancel {name}’s invitation?', { name: first }),
      message: phrase('It comes off their Today. You can invite them again any time.'),
      done: phrase('Invitation to {name} cancelled', { name }),
      doneDetail: phrase('It’s gone from their Today.'),
    };
  }
  const done = {
    action: phrase('Remove from roster'),
    done: phrase('{name} is off the roster', { name }),
    doneDetail: phrase('Their past visits still count.'),
  };
  return member.status === 'LEFT'
    ? {
        ...done,
        title: phrase('Take {name} off the roster?', { name: first }),
        message: phrase('{name} already left {gym}. Their past visits still count in your numbers.', {
          name: first,
          gym,
        }),
      }
    : {
        ...done,
        title: phrase('Remove {name} from the roster?', { name: first }),
        message: phrase(
          '{gym} comes off their Today and they leave its squad, and their class bookings are cancelled. Past visits still count. Their membership isn’t renewed: what is paid runs out, and nothing is given back.',
          { gym },
        ),
      };
}
