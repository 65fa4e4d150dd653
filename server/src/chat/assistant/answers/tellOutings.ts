import {
  formatPace,
  paceForUnits,
  paceSecPerKm,
  paceUnitLabel,
} from '@corvanta/shared/src/activity/runFigures';
import { type Phrase, phrase } from '@corvanta/shared/src/localization/phrase';
import { routeDistance } from '@corvanta/shared/src/activity/routes/routeFacts';
import { formatDuration } from '@corvanta/shared/src/units/formatDuration';
import { roundTo } from '@corvanta/shared/src/units/numberText';
import { toLocalYmd } from '@corvanta/shared/src/utils/localDay';
import { openActivityRows } from '../../../activity/activityRows.ts';
import { type Answer, dataTable, statRow, toAnswerCard } from '../Answer.ts';
import type { Asker } from '../Asker.ts';
import { sayDifference } from './sayDifference.ts';
import { asksToCompare, periodBefore } from '../understand/readPeriod.ts';
import type { Period } from '../understand/Wish.ts';

interface OutingKind {
  type?: string;
  words: RegExp;
  none: Phrase;
  count: (count: number) => Phrase;
  all: Phrase;
  yours: Phrase;
}

const KINDS: readonly OutingKind[] = [
  {
    type: 'RUN',
    words: /\b(?:runs?|ran|running|pace|jog\w*)\b/i,
    none: phrase('no run'),
    count: (count) => (count === 1 ? phrase('1 run') : phrase('{count} runs', { count })),
    all: phrase('Runs'),
    yours: phrase('Your runs'),
  },
  {
    type: 'CYCLE',
    words: /\b(?:rides?|rode|cycl\w+|bik\w+)\b/i,
    none: phrase('no ride'),
    count: (count) => (count === 1 ? phrase('1 ride') : phrase('{count} rides', { count })),
    all: phrase('Rides'),
    yours: phrase('Your rides'),
  },
  {
    type: 'WALK',
    words: /\b(?:walks?|walked|walking)\b/i,
    none: phrase('no walk'),
    count: (count) => (count === 1 ? phrase('1 walk') : phrase('{count} walks', { count })),
    all: phrase('Walks'),
    yours: phrase('Your walks'),
  },
  {
    type: 'HIKE',
    words: /\b(?:hik\w+)\b/i,
    none: phrase('no hike'),
    count: (count) => (count === 1 ? phrase('1 hike') : phrase('{count} hikes', { count })),
    all: phrase('Hikes'),
    yours: phrase('Your hikes'),
  },
];
const ANY_KIND: OutingKind = {
  words: /./,
  none: phrase('no outing'),
  count: (count) => (count === 1 ? phrase('1 outing') : phrase('{count} outings', { count })),
  all: phrase('Outings'),
  yours: phrase('Your outings'),
};
const MOST_ROWS = 5;
const ASKS_FOR_LAST = /\bwhen\b|\b(?:last|latest) (?:run|ride|walk|hike|outing)\b/i;
const ASKS_FOR_PACE = /\b(?:fast\w*|quick\w*|pace)\b/i;

/** Runs, rides and walks. */
export function tellOutings(asker: Asker, sentence: string, period: Period): Answer {
  const { context, userId, system, toWall, t } = asker;
  const when = period.name;
  const kind = KINDS.find(({ words }) => words.test(sentence)) ?? ANY_KIND;
  const recorded = openActivityRows(context)
    .readAll(userId)
    .map((activity) => ({ ...activity, day: toLocalYmd(toWall(Date.parse(activity.startedAt))) }))
    .filter(
      ({ activityType, distanceMeters }) =>
        (distanceMeters ?? 0) > 0 && (!kind.type || activityType === kind.type),
    );
  const readWithin = (days: Period) => {
    const { from, to } = asker.daysOf(days);
    return asker.allowed(recorded.filter(({ day }) => day >= from && day <= to));
  };
  const sumOf = (outings: readonly { distanceMeters?: number | null }[]) =>
    outings.reduce((sum, { distanceMeters }) => sum + (distanceMeters ?? 0), 0);
  const found = readWithin(period).toSorted((a, b) => Date.parse(b.startedAt) - Date.parse(a.startedAt));
  if (found.length === 0) return { text: t('I see {nothing} {when}.', { nothing: kind.none, when }) };
  const meters = sumOf(found);
  const hours = found.reduce((sum, { durationSeconds }) => sum + durationSeconds, 0) / 3600;
  const longest = Math.max(...found.map(({ distanceMeters }) => distanceMeters ?? 0));
  const outings = kind.count(found.length);
  const distance = routeDistance(meters, system);
  const text =
    found.length === 1
      ? t('{outings} {when}, of {distance}.', { outings, when, distance })
      : t('{outings} {when}, {distance} in all. The longest was {longest}.', {
          outings,
          when,
          distance,
          longest: routeDistance(longest, system),
        });
  const [fastest] = found
    .map(({ day, distanceMeters, durationSeconds }) => ({
      day,
      pace: paceSecPerKm(distanceMeters ?? 0, durationSeconds),
    }))
    .filter(({ pace }) => pace > 0)
    .toSorted((a, b) => a.pace - b.pace);
  // Rides have a speed.
  const pace =
    ASKS_FOR_PACE.test(sentence) &&
    kind.type !== 'CYCLE' &&
    fastest &&
    t('The fastest was at {pace} on {day}.', {
      pace: `${formatPace(paceForUnits(fastest.pace, system))} ${t(paceUnitLabel(system))}`,
      day: asker.sayDay(fastest.day),
    });
  const [latest] = found;
  const last =
    ASKS_FOR_LAST.test(sentence) &&
    latest &&
    t('The last time was on {day}.', { day: asker.sayDay(latest.day) });
  const before = periodBefore(period);
  const difference =
    asksToCompare(sentence) &&
    sayDifference(meters - sumOf(readWithin(before)), (amount) => routeDistance(amount, system), before);
  return {
    text: [last, text, pace, difference && t(difference)].filter(Boolean).join(' '),
    answerCard: toAnswerCard({ title: t(kind.yours), subtitle: asker.asTitle(when) }, [
      statRow([
        { label: t(kind.all), value: found.length },
        { label: t('Distance'), value: meters / 1000, unit: 'km' },
        { label: t('Hours'), value: roundTo(hours, 1) },
      ]),
      dataTable(
        [{ label: t('Day') }, { label: t('Distance'), unit: 'km' }, { label: t('Time') }],
        found
          .slice(0, MOST_ROWS)
          .map(({ day, distanceMeters, durationSeconds }) => [
            day,
            (distanceMeters ?? 0) / 1000,
            formatDuration(durationSeconds),
          ]),
      ),
    ]),
  };
}
