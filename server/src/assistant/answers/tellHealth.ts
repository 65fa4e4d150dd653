import { showValue } from '@corvanta/shared/src/chat/answerCard';
import { inEnglish } from '@corvanta/shared/src/localization/phrase';
import { buildDiaryDay } from '@corvanta/shared/src/nutrition/buildDiaryDay';
import { mealSlotLabel } from '@corvanta/shared/src/nutrition/mealSlots';
import { waterAmountLabel, isWaterGoal } from '@corvanta/shared/src/goals/water';
import { dailyActivityIdFor } from '@corvanta/shared/src/health/dailyActivityIdFor';
import { routeDistance } from '@corvanta/shared/src/routes/routeFacts';
import { getEnergyUnitLabel } from '@corvanta/shared/src/units/energyUnit';
import { formatDurationReadable } from '@corvanta/shared/src/measurements/measurementDuration';
import type { WearableHealthDay } from '@corvanta/shared/src/health/WearableHealth';
import { sleepMinutes } from '@corvanta/shared/src/health/wearableSnapshot';
import { readWearableDays } from '../../wearables/wearableDays.ts';
import { formatDuration } from '@corvanta/shared/src/units/formatDuration';
import { roundTo, wholeText } from '@corvanta/shared/src/units/numberText';
import { groupBy } from '@corvanta/shared/src/utils/groupBy';
import { toLocalYmd } from '@corvanta/shared/src/utils/localDay';
import { openActivityRows } from '../../activities/activityRows.ts';
import { findActiveTarget } from '../../nutrition/nutritionTargets.ts';
import { type Answer, dataTable, statRow, toAnswerCard, trendChart } from '../Answer.ts';
import type { Asker } from '../Asker.ts';
import type { Period } from '../understand/Wish.ts';
import { listGoals, toGoalCard } from './logByHand.ts';

const asTitle = (name: string) => name.charAt(0).toUpperCase() + name.slice(1);

/** What was eaten on a day against its goal, or on an average day of several. */
export function tellFood(asker: Asker, period: Period): Answer {
  const { rows, userId, system } = asker;
  const { from, to } = asker.daysOf(period);
  const entries = rows
    .readAll(userId, 'diary_entries')
    .filter(({ entryDate }) => entryDate >= from && entryDate <= to);
  const days = [...groupBy(entries, ({ entryDate }) => entryDate)]
    .map(([date, eaten]) => ({ date, ...buildDiaryDay(eaten) }))
    .toSorted((a, b) => (a.date < b.date ? -1 : 1));
  const target = findActiveTarget(rows, userId);
  const goal = target?.dailyKcal ?? 0;
  const energy = (kcal: number) => `${wholeText(kcal)} ${getEnergyUnitLabel(system)}`;
  if (days.length === 0) {
    const open =
      period.to === 0 && period.from === 0 && goal > 0 ? ` You have ${energy(goal)} for the day.` : '';
    return { text: `Nothing is in your diary ${period.name}.${open}` };
  }
  const average = (read: (day: (typeof days)[number]) => number) =>
    days.reduce((sum, day) => sum + read(day), 0) / days.length;
  const kcal = average(({ totals }) => totals.kcal);
  const grams = (nutrient: 'proteinG' | 'carbG' | 'fatG') =>
    roundTo(
      average(({ totals }) => totals[nutrient]),
      0,
    );
  const [day] = days;
  const isOneDay = period.from === period.to;
  const left = goal - kcal;
  const text = isOneDay
    ? [
        `${energy(kcal)} and ${wholeText(grams('proteinG'))} g protein ${period.name}.`,
        goal > 0 && period.to === 0
          ? left >= 0
            ? `${energy(left)} are left.`
            : `That is ${energy(-left)} above your goal.`
          : '',
      ]
    : [`${energy(kcal)} on an average day ${period.name}, of ${days.length} that are in your diary.`];
  return {
    text: text.filter(Boolean).join(' '),
    answerCard: toAnswerCard(
      { title: isOneDay ? 'What you ate' : 'An average day', subtitle: asTitle(period.name) },
      [
        statRow([
          { label: 'Energy', value: roundTo(kcal, 0), unit: 'kcal' },
          ...(goal > 0 ? [{ label: 'Goal', value: goal, unit: 'kcal' }] : []),
        ]),
        statRow([
          { label: 'Protein', value: grams('proteinG'), unit: 'g' },
          { label: 'Carbs', value: grams('carbG'), unit: 'g' },
          { label: 'Fat', value: grams('fatG'), unit: 'g' },
        ]),
        isOneDay
          ? dataTable(
              [{ label: 'Meal' }, { label: 'Energy', unit: 'kcal' }, { label: 'Protein', unit: 'g' }],
              (day?.slots ?? []).map(({ mealSlot, totals }) => [
                inEnglish(mealSlotLabel(mealSlot)),
                roundTo(totals.kcal, 0),
                roundTo(totals.proteinG, 0),
              ]),
            )
          : trendChart({
              label: 'Energy of each day',
              unit: 'kcal',
              points: days.map(({ date, totals }) => ({ date, value: roundTo(totals.kcal, 0) })),
            }),
      ],
    ),
  };
}

export function tellFoodGoal({ rows, userId, system }: Asker): Answer {
  const { dailyKcal, proteinG, carbG, fatG } = findActiveTarget(rows, userId) ?? {};
  if (!dailyKcal) return { text: 'You have no eating plan yet. Fuel asks a few questions and makes one.' };
  const grams = (amount: number | null | undefined) => wholeText(amount ?? 0);
  return {
    text:
      `Your plan says ${wholeText(dailyKcal)} ${getEnergyUnitLabel(system)} a day, with ${grams(proteinG)} g protein, ` +
      `${grams(carbG)} g carbs and ${grams(fatG)} g fat.`,
  };
}

export function tellWeight(asker: Asker, period: Period): Answer {
  const { rows, userId, system, toWall } = asker;
  const { from, to } = asker.daysOf(period);
  const all = asker
    .allowed(rows.readAll(userId, 'weight_log'))
    .filter(({ weightKg }) => weightKg > 0)
    .toSorted((a, b) => Date.parse(a.recordedAt) - Date.parse(b.recordedAt));
  const latest = all.at(-1);
  if (!latest) return { text: 'You have no weigh-ins yet. Tell me your weight, and I log it.' };
  /** As its card shows it. */
  const said = (kilograms: number) => {
    const { value, unit } = showValue(kilograms, 'kg', system);
    return `${value} ${unit}`;
  };
  const within = all.filter(({ recordedAt }) => {
    const day = toLocalYmd(toWall(Date.parse(recordedAt)));
    return day >= from && day <= to;
  });
  const [first] = within;
  const change = first ? latest.weightKg - first.weightKg : 0;
  const weights = within.map(({ weightKg }) => weightKg);
  return {
    text:
      Math.abs(change) < 0.05
        ? `You weigh ${said(latest.weightKg)}.`
        : `You weigh ${said(latest.weightKg)}, ${said(Math.abs(change))} ${change > 0 ? 'more' : 'less'} than at the first weigh-in ${period.name}.`,
    answerCard: toAnswerCard({ title: 'Body weight', subtitle: asTitle(period.name) }, [
      statRow([
        { label: 'Now', value: latest.weightKg, unit: 'kg' },
        ...(weights.length > 1
          ? [
              { label: 'Lowest', value: Math.min(...weights), unit: 'kg' },
              { label: 'Highest', value: Math.max(...weights), unit: 'kg' },
            ]
          : []),
      ]),
      trendChart({
        label: 'Weigh-ins',
        unit: 'kg',
        points: within.map(({ recordedAt, weightKg }) => ({ date: recordedAt, value: weightKg })),
      }),
    ]),
  };
}

export function tellWater(asker: Asker): Answer {
  const { rows, userId, account, today, system } = asker;
  const day = rows.read(userId, 'daily_activities', dailyActivityIdFor(account.creatorProfileId, today));
  const drunk = day?.waterMl ?? 0;
  const goals = listGoals(asker).filter(isWaterGoal);
  return {
    text:
      drunk > 0
        ? `You have drunk ${inEnglish(waterAmountLabel(drunk, system))} of water today.`
        : 'No water is logged today. Tell me when you have had a glass.',
    cards: goals.slice(0, 1).map((goal) => toGoalCard(asker, goal)),
  };
}

export function tellSteps(asker: Asker, period: Period): Answer {
  const { from, to } = asker.daysOf(period);
  const days = asker
    .allowed(asker.rows.readAll(asker.userId, 'daily_activities'))
    .filter(({ activityDate, steps }) => (steps ?? 0) > 0 && activityDate >= from && activityDate <= to)
    .toSorted((a, b) => (a.activityDate < b.activityDate ? -1 : 1));
  const total = days.reduce((sum, { steps }) => sum + (steps ?? 0), 0);
  if (total === 0)
    return { text: `I know of no steps ${period.name}. They come from your phone or your watch.` };
  return {
    text: `${wholeText(total)} steps ${period.name}.`,
    answerCard: toAnswerCard({ title: 'Steps', subtitle: asTitle(period.name) }, [
      statRow([
        { label: 'Steps', value: total },
        ...(days.length > 1 ? [{ label: 'A day', value: Math.round(total / days.length) }] : []),
      ]),
      trendChart({
        label: 'Steps of each day',
        points: days.map(({ activityDate, steps }) => ({ date: activityDate, value: steps ?? 0 })),
      }),
    ]),
  };
}

/** The latest night, or an average one of several days, with what the body was like. */
export function tellNights(asker: Asker, period: Period): Answer {
  const { from, to } = asker.daysOf(period);
  const measured = readWearableDays(asker.context, asker.userId);
  const known = asker.allowed(measured).filter((day) => day.date <= to && sleepMinutes(day.sleep));
  const isOneNight = period.from === period.to;
  const nights = isOneNight ? known.slice(-1) : known.filter(({ date }) => date >= from);
  if (nights.length === 0) {
    return {
      text:
        measured.length > 0 && known.length === 0
          ? 'Your watch knows your nights, but I may not read them. You can allow it where the watch is connected, under “AI features”.'
          : 'I know nothing of your nights. They come from a connected watch.',
    };
  }
  const average = (read: (night: WearableHealthDay) => number | null | undefined) => {
    const figures = nights.flatMap((night) => read(night) ?? []);
    return Math.round(figures.reduce((sum, figure) => sum + figure, 0) / figures.length);
  };
  const asleep = formatDurationReadable(60 * average(({ sleep }) => sleepMinutes(sleep)));
  const subtitle = isOneNight ? (nights[0]?.date ?? '') : asTitle(period.name);
  return {
    text: isOneNight
      ? `You slept ${asleep}${nights[0]?.date === asker.today ? ' last night' : ''}.`
      : `You slept ${asleep} on an average night ${period.name}.`,
    answerCard: toAnswerCard({ title: isOneNight ? 'Your night' : 'Your nights', subtitle }, [
      statRow([
        { label: 'Asleep', value: asleep },
        { label: 'Deep', value: formatDurationReadable(60 * average(({ sleep }) => sleep?.deepMinutes)) },
        { label: 'REM', value: formatDurationReadable(60 * average(({ sleep }) => sleep?.remMinutes)) },
      ]),
      statRow([
        { label: 'Resting', value: average(({ restingHeartRate }) => restingHeartRate?.value) },
        { label: 'HRV', value: average(({ hrv }) => hrv?.value), unit: 'ms' },
        { label: 'Stress', value: average(({ stress }) => stress?.value) },
      ]),
      trendChart({
        label: 'Asleep',
        unit: 'h',
        points: nights.map(({ date, sleep }) => ({
          date,
          value: roundTo((sleepMinutes(sleep) ?? 0) / 60, 1),
        })),
      }),
    ]),
  };
}

const KINDS: readonly (readonly [words: RegExp, name: string, type: string])[] = [
  [/\b(?:runs?|ran|running|pace|jog\w*)\b/i, 'run', 'RUN'],
  [/\b(?:rides?|rode|cycl\w+|bik\w+)\b/i, 'ride', 'CYCLE'],
  [/\b(?:walks?|walked|walking)\b/i, 'walk', 'WALK'],
  [/\b(?:hik\w+)\b/i, 'hike', 'HIKE'],
];
const MOST_ROWS = 5;

/** Runs, rides and walks. */
export function tellOutings(asker: Asker, sentence: string, period: Period): Answer {
  const { context, userId, system, toWall } = asker;
  const { from, to } = asker.daysOf(period);
  const [, name = 'outing', type] = KINDS.find(([words]) => words.test(sentence)) ?? [];
  const found = asker
    .allowed(openActivityRows(context).readAll(userId))
    .map((activity) => ({ ...activity, day: toLocalYmd(toWall(Date.parse(activity.startedAt))) }))
    .filter(
      ({ day, activityType, distanceMeters }) =>
        day >= from && day <= to && (distanceMeters ?? 0) > 0 && (!type || activityType === type),
    )
    .toSorted((a, b) => Date.parse(b.startedAt) - Date.parse(a.startedAt));
  if (found.length === 0) return { text: `I see no ${name} ${period.name}.` };
  const meters = found.reduce((sum, { distanceMeters }) => sum + (distanceMeters ?? 0), 0);
  const hours = found.reduce((sum, { durationSeconds }) => sum + durationSeconds, 0) / 3600;
  const longest = Math.max(...found.map(({ distanceMeters }) => distanceMeters ?? 0));
  const say = (length: number) => inEnglish(routeDistance(length, system));
  return {
    text:
      found.length === 1
        ? `1 ${name} ${period.name}, of ${say(meters)}.`
        : `${found.length} ${name}s ${period.name}, ${say(meters)} in all. The longest was ${say(longest)}.`,
    answerCard: toAnswerCard({ title: `Your ${name}s`, subtitle: asTitle(period.name) }, [
      statRow([
        { label: asTitle(`${name}s`), value: found.length },
        { label: 'Distance', value: meters / 1000, unit: 'km' },
        { label: 'Hours', value: roundTo(hours, 1) },
      ]),
      dataTable(
        [{ label: 'Day' }, { label: 'Distance', unit: 'km' }, { label: 'Time' }],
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

const MOST_GOALS = 4;

export function tellGoals(asker: Asker): Answer {
  const goals = asker.allowed(asker.rows.readAll(asker.userId, 'goal_instances')).slice(0, MOST_GOALS);
  if (goals.length === 0) return { text: 'You have no goals yet. You can set one on Today.' };
  return { text: 'This is where your goals stand.', cards: goals.map((goal) => toGoalCard(asker, goal)) };
}
