import { inEnglish } from '@corvanta/shared/src/localization/phrase';
import { addDaysYmd, parseYmd, toLocalYmd } from '@corvanta/shared/src/utils/localDay';
import { type SundayFirst, sundayFirst, sundayFirstOf } from '@corvanta/shared/src/utils/weekday';
import { afterEach, describe, expect, test } from 'vitest';
import { nextOccurrence } from '#/platform/notifications/nextOccurrence';
import { computeGlp1NotificationPlan, DEFAULT_GLP1_REMINDER, formatGlp1Schedule } from './doseReminder';
import { buildMealReminders } from './mealReminders';
import { parseReminderTime } from './parseReminderTime';
import { computeNextWeighIn } from './weighInReminder';
import { buildWorkoutReminderSlots, suggestWorkoutReminderDefaults } from './workoutReminders';

const home = process.env.TZ;
afterEach(() => {
  if (home === undefined) delete process.env.TZ;
  else process.env.TZ = home;
});

/** As screens would store them, and as a damaged store might. */
const days = (...numbers: number[]) => numbers as SundayFirst[];
const monday = (hour: number, minute = 0) => new Date(2025, 2, 3, hour, minute);
const daysOf = (slots: readonly { date: Date }[]) => slots.map(({ date }) => toLocalYmd(date));

describe('workout reminders', () => {
  const onMondays = { reminderTime: '07:00', reminderDays: days(1) };

  test.each([
    ['before the time', { now: monday(6) }, ['2025-03-03']],
    ['when the time has passed', { now: monday(8) }, []],
    ['at the very time', { now: monday(7) }, []],
    ['after training', { now: monday(6), trainedToday: true }, []],
    ['with the next Monday in sight', { now: monday(8), windowDays: 8 }, ['2025-03-10']],
  ])('today counts only while it is of use: %s', (_when, window, expected) =>
    expect(daysOf(buildWorkoutReminderSlots({ ...onMondays, ...window }))).toEqual(expected),
  );

  test('days that are none are left out, and each reminder is named after its day', () => {
    const slots = buildWorkoutReminderSlots({
      reminderTime: '7:5',
      reminderDays: days(1, 3, 9, 2.5, -1),
      now: monday(6),
    });
    expect(slots).toEqual([
      { identifier: 'workout-reminder-2025-03-03', date: monday(7, 5) },
      { identifier: 'workout-reminder-2025-03-05', date: new Date(2025, 2, 5, 7, 5) },
    ]);
    expect(buildWorkoutReminderSlots({ ...onMondays, reminderTime: '25:00', now: monday(6) })).toEqual([]);
  });

  test('whoever trains on a new day is offered that day too, at about that time', () => {
    const saturday = new Date(2025, 2, 8, 18, 44);
    expect(suggestWorkoutReminderDefaults(saturday, days(1, 3, 5))).toEqual({
      reminderDays: [1, 3, 5, 6],
      reminderTime: '18:30',
    });
    expect(suggestWorkoutReminderDefaults(monday(0, 5), days(5, 1)).reminderDays).toEqual([5, 1]);
  });
});

test('a meal that is logged needs no reminder, today or ahead', () => {
  const times = { BREAKFAST: '08:00', LUNCH: null, DINNER: '19:00' };
  const logged = [
    { entryDate: '2025-03-03', mealSlot: 'DINNER' },
    { entryDate: '2025-03-04', mealSlot: 'BREAKFAST' },
    { entryDate: '2025-03-05', mealSlot: 'SNACK' },
  ];
  const planned = buildMealReminders(times, logged, monday(9)).map(({ identifier }) => identifier);
  expect(planned.filter((identifier) => identifier < 'meal-reminder-breakfast-2025-03-07')).toEqual([
    'meal-reminder-breakfast-2025-03-05',
    'meal-reminder-breakfast-2025-03-06',
  ]);
  expect(planned.filter((identifier) => identifier.includes('dinner'))).toHaveLength(6);
});

test.each([
  ['later today', { now: monday(7) }, '2025-03-03'],
  ['later today, but weighed', { now: monday(7), weighedOnYmd: new Set(['2025-03-03']) }, '2025-03-10'],
  ['passed today', { now: monday(9) }, '2025-03-10'],
  ['no such day', { now: monday(7), day: 7 as SundayFirst }, undefined],
  ['no such time', { now: monday(7), time: '8:0' }, undefined],
])('the next weigh-in: %s', (_case, more, expected) => {
  const next = computeNextWeighIn({ day: sundayFirst(1), time: '08:00', weighedOnYmd: new Set(), ...more });
  expect(next ? toLocalYmd(next) : undefined).toBe(expected);
});

test.each([
  [
    { dayOfWeek: 9 as SundayFirst, medication: ' Ozara ' },
    {
      dayOfWeek: 2,
      hour: 9,
      minute: 0,
      title: 'Ozara time',
      body: 'Your Ozara dose is due today. Take it the way your prescriber set it out.',
    },
    'Tuesdays · 9:00 AM',
  ],
  [
    { frequency: 'daily', time: '21:30', medication: '  ' } as const,
    {
      dayOfWeek: undefined,
      hour: 21,
      minute: 30,
      title: 'GLP-1 dose time',
      body: "Today's GLP-1 dose is due. Take it the way your prescriber set it out.",
    },
    'Every day · 9:30 PM',
  ],
  [{ time: '25:00' }, undefined, null],
  [{ enabled: false }, undefined, null],
])('a dose of %j', (settings, entry, schedule) => {
  const reminder = { ...DEFAULT_GLP1_REMINDER, enabled: true, ...settings };
  const plan = computeGlp1NotificationPlan(reminder);
  const told = plan.map(({ title, body, ...time }) => ({
    ...time,
    title: inEnglish(title),
    body: inEnglish(body),
  }));
  expect(told).toEqual(entry ? [entry] : []);
  const line = formatGlp1Schedule(reminder);
  expect(line && inEnglish(line)).toBe(schedule);
});

test.each(['7', 'x:10', '24:00', '10:60', ''])('%j is no time', (text) =>
  expect(parseReminderTime(text)).toBeNull(),
);

// Clocks change at 2:00 in Berlin, at midnight itself in Havana and Santiago, and by half an hour on Lord Howe.
describe.each([
  ['Europe/Berlin', '2025-03-30', '2025-10-26'],
  ['America/Havana', '2025-03-09', '2025-11-02'],
  ['America/Santiago', '2025-09-07', '2025-04-06'],
  ['Australia/Lord_Howe', '2025-10-05', '2025-04-06'],
])('when the clocks change in %s', (zone, ...changes) => {
  test.each(['00:15', '02:15', '02:45', '07:00', '23:59'])('each day has one reminder at %s', (text) => {
    process.env.TZ = zone;
    const time = parseReminderTime(text) ?? { hour: 0, minute: 0 };
    for (const day of changes) {
      const changeDay = atNoon(day);
      const weekday = sundayFirstOf(changeDay);
      const instants = Array.from({ length: 13 }, (_, index) =>
        firstInstantOn(atNoon(addDaysYmd(day, index - 3)), text),
      );
      for (let hours = -48; hours <= 48; hours += 0.5) {
        const now = new Date(changeDay.getTime() + hours * 3_600_000 + 60_000);
        const coming = instants.filter((instant) => instant > now);

        const slots = buildWorkoutReminderSlots({
          reminderTime: text,
          reminderDays: days(0, 1, 2, 3, 4, 5, 6),
          now,
        });
        expect(slots.map(({ date }) => date)).toEqual(coming.slice(0, slots.length));
        expect(slots.length).toBeGreaterThanOrEqual(6);
        expect(nextOccurrence(time, now)).toEqual(coming[0]);

        const weighIn = computeNextWeighIn({ now, day: weekday, time: text, weighedOnYmd: new Set() });
        expect(weighIn).toEqual(coming.find((instant) => sundayFirstOf(instant) === weekday));
        expect(nextOccurrence({ ...time, weekday }, now)).toEqual(weighIn);
      }
    }
  });
});

const atNoon = (day: string) => new Date(parseYmd(day).setHours(12));

/**
 * Follows the clock minute by minute. Of a time that it shows twice, the first one counts; one that it skips comes when it
 * would have come on a clock that nobody had changed.
 */
function firstInstantOn(noon: Date, text: string): Date {
  const noonBefore = atNoon(addDaysYmd(toLocalYmd(noon), -1)).getTime();
  for (let minutes = 0; minutes < 40 * 60; minutes += 1) {
    const instant = new Date(noonBefore + minutes * 60_000);
    const isOnDay = instant.getDate() === noon.getDate();
    if (isOnDay && instant.toTimeString().startsWith(text)) return instant;
  }
  const [hour = 0, minute = 0] = text.split(':').map(Number);
  return new Date(noonBefore + (12 * 60 + hour * 60 + minute) * 60_000);
}
