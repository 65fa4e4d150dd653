import type { ChatMoment } from '@corvanta/shared/src/chat/ChatRecords';
import type { LatLng } from '@corvanta/shared/src/activity/geo/routeGeometry';
import { mayHoldGarminData, withoutGarminData } from '@corvanta/shared/src/health/withoutGarminData';
import type { Phrase } from '@corvanta/shared/src/localization/phrase';
import type { MeasurementSystem } from '@corvanta/shared/src/units/MeasurementSystem';
import { addDaysYmd, parseYmd, toLocalYmd } from '@corvanta/shared/src/utils/localDay';
import type { Workout } from '@corvanta/shared/src/training/workout/Workout';
import { type Account, requireAccount } from '../../account/accounts.ts';
import type { ServerContext } from '../../context.ts';
import { speakerFor } from '../../localization/speakerFor.ts';
import { openSyncRows } from '../../sync/syncRows.ts';
import { openConnections } from '../../health/wearables/connections.ts';
import { openServerFields } from '../../training/workouts/serverFields.ts';
import type { Period } from './understand/Wish.ts';
import { openWallClock } from './wallClock.ts';

/** Whoever asks, with all that the assistant may know of them. */
export type Asker = ReturnType<typeof openAsker>;

const DAY_MS = 86_400_000;

export function openAsker(context: ServerContext, userId: string, moment: ChatMoment) {
  const rows = openSyncRows(context);
  const withServerFields = openServerFields(context);
  const account: Account = requireAccount(context, userId);
  const { latitude, longitude, timeZone, writtenAt } = moment;
  const speaker = speakerFor(moment.language);
  const { t } = speaker;
  const toWall = openWallClock(timeZone);
  // A device's clock may run ahead.
  const askedAt = Math.min(writtenAt ?? Infinity, context.now());
  const now = toWall(askedAt);
  const today = toLocalYmd(now);
  const system: MeasurementSystem = account.settings.measurementSystem === 'imperial' ? 'imperial' : 'metric';
  const hasConsent = openConnections(context).readChoices(userId).hasAiConsent;
  let usesGarminData = false;
  let withheld = 0;

  return {
    context,
    rows,
    userId,
    account,
    system,
    askedAt,
    ...speaker,
    /** "In the last 3 months". */
    asTitle: (words: Phrase) => t(words).replace(/^./, (letter) => letter.toUpperCase()),
    /** The clock on their wall. */
    now,
    today,
    toWall,
    place:
      latitude === undefined || longitude === undefined
        ? null
        : ({ lat: latitude, lng: longitude } as LatLng),

    /** "5 March", or "March 5" where people measure in miles. */
    sayDay: (day: string) =>
      parseYmd(day).toLocaleDateString(
        speaker.language === 'es' ? 'es' : system === 'imperial' ? 'en-US' : 'en-GB',
        {
          day: 'numeric',
          month: 'long',
        },
      ),

    /** The first and the last day. */
    daysOf: ({ from, to }: Period) => ({ from: addDaysYmd(today, -from), to: addDaysYmd(today, -to) }),

    /** Records that a watch may have filled, without those that the person keeps from the assistant. */
    allowed<Item extends object>(items: readonly Item[]): Item[] {
      const ours = withoutGarminData(items, false);
      if (ours === items) return [...items];
      if (hasConsent) usesGarminData = true;
      else withheld += items.length - (ours as Item[]).length;
      return (hasConsent ? [...items] : ours) as Item[];
    },
    usesGarminData: () => usesGarminData,
    /** How many records of a watch have been left out so far, since the assistant may not read them. */
    countWithheld: () => withheld,

    /** Finished logs as their phone has them, the latest first, with the times of its place. */
    readFinishedWorkouts(days?: number): (Workout & { workoutId: string })[] {
      const since = days === undefined ? 0 : askedAt - (days + 2) * DAY_MS;
      return rows
        .list(userId, 'workouts')
        .flatMap((row) => {
          const { workoutLogEndedAt: endedAt, workoutType } = JSON.parse(row.payload) as Workout;
          const ms = Date.parse(endedAt ?? '');
          if (workoutType !== 'Log' || !(ms >= since)) return [];
          const workout = JSON.parse(withServerFields(row)) as Workout;
          if (mayHoldGarminData(workout)) {
            if (!hasConsent) {
              withheld += 1;
              return [];
            }
            usesGarminData = true;
          }
          return { ...workout, workoutId: row.id, workoutLogEndedAt: toWall(ms).toISOString() };
        })
        .toSorted((a, b) => Date.parse(b.workoutLogEndedAt) - Date.parse(a.workoutLogEndedAt));
    },
  };
}
