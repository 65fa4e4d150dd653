import { isSectionVisible } from '@corvanta/shared/src/people/profile/profileSections';
import type { BuddyStanding, PersonStats } from '@corvanta/shared/src/people/BuddyStanding';
import { type LeaderboardStat, readStat, STAT_OPTIONS } from '@corvanta/shared/src/people/leaderboardStats';
import { inTime } from '@corvanta/shared/src/utils/inTime';
import { type Account, findAccount, requireAccount, toCreatorProfile } from '../../account/accounts.ts';
import type { ServerContext } from '../../context.ts';
import { createRests } from '../../utils/createRests.ts';
import { oncePerServer } from '../../database/oncePerServer.ts';
import { openPersonStats } from './personStats.ts';

/** Reading what everybody did takes longer the more they are, so that a board holds for a while. */
const HOLDS_MS = 60_000;
/** Whoever is the first to find no board of now waits this long for it, which is enough among few people. */
const PATIENCE_MS = 100;
const DAY_MS = 24 * 60 * 60 * 1000;
/** As many as the app shows of each figure. */
const MOST_LEADING = 10;

interface Ranking {
  /** Who stands at the top by any figure. */
  leading: ReadonlyMap<string, PersonStats>;
  /** Everybody's figures, the highest first. */
  values: readonly { stat: LeaderboardStat; all: readonly number[] }[];
}

interface Board extends Ranking {
  sinceMs: number;
  holdsUntil: number;
}

const showsToAll = ({ settings }: Account) =>
  isSectionVisible(settings.creatorProfile?.profileVisibility, 'statistics');

const valueOf = (stats: PersonStats, stat: LeaderboardStat) => readStat({ stats }, stat);

function rankAll(people: readonly (readonly [string, PersonStats])[]): Ranking {
  const leading = new Map<string, PersonStats>();
  const values = STAT_OPTIONS.map(({ value: stat }) => {
    const ranked = people
      .filter(([, stats]) => valueOf(stats, stat) > 0)
      .toSorted(([, one], [, other]) => valueOf(other, stat) - valueOf(one, stat));
    for (const [userId, stats] of ranked.slice(0, MOST_LEADING)) leading.set(userId, stats);
    return { stat, all: ranked.map(([, stats]) => valueOf(stats, stat)) };
  });
  return { leading, values };
}

/** The last seven days only move on at midnight. Every other period begins anew, and nobody leads in it yet. */
const isOfPeriod = (board: Board, period: string, sinceMs: number) =>
  board.sinceMs === sinceMs || (period === 'week' && sinceMs - board.sinceMs < 2 * DAY_MS);

/** Who leads among all people, and the place of whoever asks. */
export const openEverybodysBoard = oncePerServer((context: ServerContext) => {
  const { database, now } = context;
  const stats = openPersonStats(context);
  const listEverybody = database.prepare('SELECT user_id FROM accounts WHERE is_confirmed');
  const boards = new Map<string, Board>();
  /** `soon` ends when nobody should wait any longer, `whole` when the board is made. */
  const makings = new Map<string, { soon: Promise<void>; whole: Promise<void> }>();
  let isClosed = false;

  async function make(period: string, sinceMs: number, holdsMs: number) {
    const holdsUntil = now() + holdsMs;
    const people: (readonly [string, PersonStats])[] = [];
    const rest = createRests();
    for (const { user_id: id } of listEverybody.all()) {
      await rest();
      if (isClosed) return;
      const account = requireAccount(context, String(id));
      if (showsToAll(account)) people.push([account.userId, stats.read(account.userId, sinceMs)]);
    }
    boards.set(period, { sinceMs, holdsUntil, ...rankAll(people) });
  }

  function renew(period: string, sinceMs: number, holdsMs = HOLDS_MS) {
    const known = makings.get(period);
    if (known) return known;
    const whole = make(period, sinceMs, holdsMs)
      .catch((failure: unknown) => console.error('[Standings]', failure))
      .finally(() => makings.delete(period));
    const making = { whole, soon: inTime(whole, PATIENCE_MS, () => undefined) };
    makings.set(period, making);
    return making;
  }

  return {
    /** Makes boards before anybody asks. Whoever then asks has newer ones made, as much may have happened since. */
    async prepare(periods: readonly (readonly [period: string, sinceMs: number])[]) {
      for (const [period, sinceMs] of periods) if (!isClosed) await renew(period, sinceMs, 0).whole;
    },

    /** Nobody waits for a board: there is the latest, and without any the callers find only themselves, without a place. */
    async list(callerId: string, period: string, sinceMs: number): Promise<BuddyStanding[]> {
      const known = boards.get(period);
      if (known?.sinceMs !== sinceMs || now() >= known.holdsUntil) await renew(period, sinceMs).soon;
      const latest = boards.get(period);
      const board = latest && isOfPeriod(latest, period, sinceMs) ? latest : null;
      // What the callers themselves have just done counts at once.
      const own = stats.read(callerId, sinceMs);
      const ranks =
        board &&
        Object.fromEntries(
          board.values.map(({ stat, all }) => {
            const value = valueOf(own, stat);
            const place = all.findIndex((other) => other <= value);
            return [stat, (place === -1 ? all.length : place) + 1];
          }),
        );
      return [...new Map([...(board?.leading ?? []), [callerId, own]])].flatMap(([value, figures]) => {
        const account = findAccount(context, { column: 'user_id', value });
        if (!account || !(account.userId === callerId || showsToAll(account))) return [];
        const { creatorProfileId, userId } = account;
        const profile = { ...toCreatorProfile(account), creatorProfileId };
        return { ...profile, stats: figures, ...(userId === callerId && { ranks }) };
      });
    },

    close() {
      isClosed = true;
    },
  };
});
