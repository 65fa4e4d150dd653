import type { BuddyStanding, PersonStats } from '@corvanta/shared/src/social/BuddyStanding';
import { type LeaderboardStat, readStat, STAT_OPTIONS } from '@corvanta/shared/src/social/leaderboardStats';
import { findAccount, toCreatorProfile } from '../account/accounts.ts';
import type { ServerContext } from '../context.ts';
import { oncePerServer } from '../oncePerServer.ts';
import { openPersonStats } from './personStats.ts';

/** Reading what everybody did takes longer the more they are, so that a board holds for a while. */
const HOLDS_MS = 60_000;
/** As many as the app shows of each figure. */
const MOST_LEADING = 10;

interface Board {
  /** Who stands at the top by any figure. */
  leading: ReadonlyMap<string, PersonStats>;
  /** Everybody's figures, the highest first. */
  values: readonly { stat: LeaderboardStat; all: readonly number[] }[];
}

const valueOf = (stats: PersonStats, stat: LeaderboardStat) => readStat({ stats }, stat);

function toBoard(people: readonly (readonly [string, PersonStats])[]): Board {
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

/** Who leads among all people, and the place of whoever asks. */
export const openEverybodysBoard = oncePerServer((context: ServerContext) => {
  const { database, now } = context;
  const stats = openPersonStats(context);
  const listEverybody = database.prepare('SELECT user_id FROM accounts WHERE is_confirmed');
  const boards = new Map<string, { sinceMs: number; madeAt: number; board: Promise<Board> }>();

  const make = async (sinceMs: number) => {
    const everybody = listEverybody.all().map((row) => String(row.user_id));
    return toBoard(await stats.readAll(everybody, sinceMs));
  };

  const read = (period: string, sinceMs: number) => {
    const known = boards.get(period);
    if (known?.sinceMs === sinceMs && now() - known.madeAt < HOLDS_MS) return known.board;
    const board = make(sinceMs);
    boards.set(period, { sinceMs, madeAt: now(), board });
    // A failure is told to whoever asked, and not kept.
    board.catch(() => boards.delete(period));
    return board;
  };

  return {
    async list(callerId: string, period: string, sinceMs: number): Promise<BuddyStanding[]> {
      const { leading, values } = await read(period, sinceMs);
      // What the callers themselves have just done counts at once.
      const own = stats.read(callerId, sinceMs);
      const ranks = Object.fromEntries(
        values.map(({ stat, all }) => {
          const value = valueOf(own, stat);
          const place = all.findIndex((other) => other <= value);
          return [stat, (place === -1 ? all.length : place) + 1];
        }),
      );
      return [...new Map([...leading, [callerId, own]])].flatMap(([value, figures]) => {
        const account = findAccount(context, { column: 'user_id', value });
        if (!account) return [];
        const { creatorProfileId, userId } = account;
        const profile = { ...toCreatorProfile(account), creatorProfileId };
        return { ...profile, stats: figures, ...(userId === callerId && { ranks }) };
      });
    },
  };
});
