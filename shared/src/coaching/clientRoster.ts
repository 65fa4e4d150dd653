import { type Phrase, phrase } from '../localization/phrase.ts';
import { plain } from '../text/plain.ts';
import { daysBetween, toLocalYmd } from '../utils/localDay.ts';
import { CLIENT_STATUS_COPY, type ClientStatusKey, clientStatusKey, sortByStatus } from './clientStatus.ts';
import { COACHING_EMPTY } from './coachingCopy.ts';
import type { CoachEmailInvitation, CoachingClient, CoachingFeedItem } from './CoachingRecords.ts';

export type RosterFilter = 'all' | ClientStatusKey;

interface RosterInput {
  search: string;
  filter: RosterFilter;
  active: readonly CoachingClient[];
  invited: readonly CoachingClient[];
  emailed: readonly CoachEmailInvitation[];
  /** What clients have logged lately. */
  feed?: readonly CoachingFeedItem[] | undefined;
}

/** What a coach's list shows: those who need them most first, then whoever hasn't answered yet. */
export function rosterView({ search, filter, active, invited, emailed, feed = [] }: RosterInput) {
  const query = plain(search);
  const isFound = ({ client }: CoachingClient) =>
    [client.displayName, client.userName ?? ''].some((name) => plain(name).includes(query));
  const isWanted = ({ adherenceStatus }: CoachingClient) =>
    filter === 'all' || clientStatusKey(adherenceStatus) === filter;
  const waiting = new Set(awaitingReply(feed).map(({ creatorProfileId }) => creatorProfileId));
  const isWaiting = ({ client }: CoachingClient) => waiting.has(client.creatorProfileId);
  // Among equals, those come first whose workouts wait for a word.
  const byWaiting = active.toSorted((one, other) => Number(isWaiting(other)) - Number(isWaiting(one)));
  return {
    clients: sortByStatus(byWaiting).filter((one) => isWanted(one) && isFound(one)),
    invited: filter === 'all' ? invited.filter(isFound) : [],
    emailed: filter === 'all' ? emailed.filter(({ email }) => plain(email).includes(query)) : [],
  };
}

const EMPTY_FILTERS: Readonly<Record<ClientStatusKey, Phrase>> = {
  ON_TRACK: phrase('Nobody is on track yet'),
  ATTENTION: phrase('Nobody needs attention'),
  ISSUES: phrase('Nobody is stuck'),
  NONE: phrase('Everybody is scored'),
};

const FILTER_MEANINGS: Readonly<Record<ClientStatusKey, Phrase>> = {
  ON_TRACK: phrase('On track means 80%+ of goal pace over the last 7 days.'),
  ATTENTION: phrase('Attention means 50-79% of goal pace over the last 7 days.'),
  ISSUES: phrase('Issues means under 50% of goal pace over the last 7 days.'),
  NONE: phrase('Not scored yet means no counted goal has a full week yet.'),
};

/** Why nobody is listed. */
export function rosterEmptyCopy(filter: RosterFilter, search: string): { title: Phrase; body: Phrase } {
  const query = search.trim();
  if (query) {
    const copy = COACHING_EMPTY.noSearchMatch(query);
    if (filter === 'all') return copy;
    const { label: status } = CLIENT_STATUS_COPY[filter];
    return { ...copy, body: phrase('Nobody in {status} has that name or username.', { status }) };
  }
  if (filter === 'all') return COACHING_EMPTY.noClients;
  return { title: EMPTY_FILTERS[filter], body: FILTER_MEANINGS[filter] };
}

export const showAllClientsLabel = (count: number) =>
  count === 1 ? phrase('Show your client') : phrase('Show all {count} clients', { count });

/** Whoever was heard of longer ago than this has gone quiet. */
export const QUIET_AFTER_DAYS = 4;

function quietDays(lastActiveAt: string | null | undefined, today: string): number {
  const at = new Date(lastActiveAt ?? '');
  return Number.isNaN(at.getTime()) ? Infinity : daysBetween(toLocalYmd(at), today);
}

/** `today` is YYYY-MM-DD. */
export function lastActiveLabel(lastActiveAt: string | null | undefined, today: string): Phrase {
  const days = quietDays(lastActiveAt, today);
  if (days === Infinity) return phrase('Nothing logged yet');
  if (days <= 0) return phrase('Active today');
  return days === 1 ? phrase('Active yesterday') : phrase('Quiet for {count} days', { count: days });
}

export const quietClients = <Client extends Pick<CoachingClient, 'lastActiveAt'>>(
  clients: readonly Client[],
  today: string,
) => clients.filter(({ lastActiveAt }) => quietDays(lastActiveAt, today) >= QUIET_AFTER_DAYS);

/** Workouts on which the coach hasn't said a word yet. */
export const awaitingReply = (items: readonly CoachingFeedItem[]) =>
  items.filter(({ kind, coachCommented }) => kind === 'WORKOUT' && coachCommented !== true);
