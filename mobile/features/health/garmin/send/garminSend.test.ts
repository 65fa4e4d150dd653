import { type RequestFn, setClient } from '@corvanta/shared/src/api/client';
import type { GarminPush, GarminSendResult } from '@corvanta/shared/src/health/GarminSend';
import type { GarminStatus } from '@corvanta/shared/src/health/GarminStatus';
import { inEnglish, phrase } from '@corvanta/shared/src/localization/phrase';
import type { RunSession } from '@corvanta/shared/src/activity/run-plans/RunPlan';
import { runDayOf } from '@corvanta/shared/src/activity/run-plans/runPlanSettings';
import { describe, expect, test, vi } from 'vitest';
import { ApiError } from '#/lib/client/ApiError';
import { programWeekGarminItems } from './programWeekGarminItems';
import { exerciseMatchRows } from './exerciseMatchRows';
import { garminDayLabel, garminWaitPhrase } from './garminLabels';
import { describeGarminOutcome } from './garminOutcomes';
import { garminReadiness } from './garminReadiness';
import { pushesFor } from './pushesFor';
import { readGarminError } from './readGarminError';
import { runGarminJob } from './runGarminJob';
import { sendWithTransferConsent } from './sendWithTransferConsent';
import { splitNoticeLink } from './splitNoticeLink';
import { toGarminRunSession } from './toGarminRunSession';

const refusal = (code: string, more = {}) => new ApiError(403, { code, data: { code, ...more } });
const FORGOTTEN = refusal('garmin_transfer_consent_required');

const connected: GarminStatus = {
  connected: true,
  connectionStatus: null,
  features: { workouts: true, courses: false },
  transferConsentAt: null,
  aiConsent: { granted: false },
  pushes: [],
  attempt: null,
  deletionPending: false,
};

test.each([
  [undefined, 'workouts', true, { state: 'loading' }],
  [undefined, 'workouts', false, { state: 'hidden' }],
  [{ ...connected, connected: false }, 'workouts', false, { state: 'hidden' }],
  [
    { ...connected, connected: false, connectionStatus: 'REVOKED' },
    'workouts',
    false,
    { state: 'reconnect' },
  ],
  [connected, 'workouts', false, { state: 'ready', needsNotice: true }],
  [
    { ...connected, transferConsentAt: '2026-01-01' },
    'workouts',
    false,
    { state: 'ready', needsNotice: false },
  ],
  [connected, 'courses', false, { state: 'turnOnSetting', setting: 'Courses' }],
] as const)('%#: what is in the way of sending', (status, target, isLoading, expected) => {
  expect(garminReadiness(status, target, isLoading)).toEqual(expected);
});

describe('the consent', () => {
  test('nothing is sent to who declines', async () => {
    const send = vi.fn<() => Promise<string>>();
    expect(await sendWithTransferConsent(false, async () => false, send)).toEqual({ outcome: 'declined' });
    expect(send).not.toHaveBeenCalled();
  });

  test('is asked for once more when the server has forgotten it', async () => {
    const send = vi.fn<(hasAgreed: boolean) => Promise<string>>(async (hasAgreed) => {
      if (!hasAgreed) throw FORGOTTEN;
      return 'there';
    });
    const sent = await sendWithTransferConsent(true, async () => true, send);
    expect(sent).toEqual({ outcome: 'sent', result: 'there' });
    expect(send.mock.calls).toEqual([[false], [true]]);
  });

  test('other failures reach the caller', async () => {
    const failure = refusal('garmin_rate_limited', { retryAfterSeconds: 91 });
    await expect(
      sendWithTransferConsent(
        true,
        async () => true,
        () => Promise.reject(failure),
      ),
    ).rejects.toBe(failure);
    expect(readGarminError(failure)).toEqual({ code: 'garmin_rate_limited', retryAfterSeconds: 91 });
    expect(readGarminError(new Error('offline'))).toBeNull();
  });
});

test('a week has its workouts on their days, from the chosen one on', () => {
  const day = (dayNumber: number | null, isWorkout = true) => ({
    isWorkout,
    workoutId: `day-${dayNumber}`,
    dayNumber,
  });
  const items = programWeekGarminItems([day(5), day(4, false), day(3), { isWorkout: true }], '2026-12-30');
  expect(items).toEqual([
    { workoutId: 'day-3', date: '2026-12-30' },
    { workoutId: 'day-5', date: '2027-01-01' },
  ]);
  const long = Array.from({ length: 20 }, (_value, place) => day(place + 1));
  expect(programWeekGarminItems(long, '2026-12-30')).toHaveLength(14);
});

const run = (id: string): RunSession => ({
  id,
  date: '2026-12-30',
  day: runDayOf('2026-12-30'),
  kind: 'intervals',
  title: phrase('Intervals'),
  minutes: 20,
  estimatedKm: null,
  why: phrase('For the legs.'),
  steps: [],
  blocks: [
    {
      label: phrase('Main'),
      repetitions: 4,
      steps: [
        {
          label: phrase('Fast'),
          minutes: 4,
          effort: 'fast',
          phase: 'work',
          heartRatePercent: { min: 85, max: 95 },
        },
        { label: phrase('Easy'), minutes: 1.5, effort: 'easy', paceSecondsPerKm: { min: 400, max: 450 } },
      ],
    },
  ],
});

test('a run becomes steps with beats to aim at, and a repeat for what comes several times', () => {
  expect(toGarminRunSession(run('one'), 200).steps).toEqual([
    {
      type: 'repeat',
      repetitions: 4,
      steps: [
        {
          type: 'step',
          intensity: 'INTERVAL',
          label: 'Fast',
          durationSeconds: 240,
          heartRate: { min: 170, max: 190 },
        },
        {
          type: 'step',
          intensity: 'ACTIVE',
          label: 'Easy',
          durationSeconds: 90,
          paceSecondsPerKm: { min: 400, max: 450 },
        },
      ],
    },
  ]);
});

describe('a send', () => {
  const answerWith = (...answers: unknown[]) => {
    const request = vi.fn<RequestFn>(async () => {
      const answer = answers.shift();
      if (answer instanceof Error) throw answer;
      return { data: { data: answer } };
    });
    setClient(request);
    return request;
  };
  const runs = {
    kind: 'runWeek',
    runs: [run('a'), run('b'), run('c')],
    planId: null,
    maxHeartRate: null,
  } as const;

  test('an answer without data means that nothing was sent', async () => {
    answerWith(null);
    const outcome = await runGarminJob({ kind: 'route', routeId: 'r' }, false);
    expect(outcome).toEqual({ results: [], partial: null });
    expect(inEnglish(describeGarminOutcome(outcome))).toContain('Nothing was sent');
  });

  test('names neither a day nor a sport that is not known, and is forced only when asked to', async () => {
    const request = answerWith({});
    await runGarminJob({ kind: 'workout', workoutId: 'w', date: null, sport: null }, true);
    expect(request).toHaveBeenCalledWith(
      expect.objectContaining({ data: { workoutId: 'w', consentToTransfer: true } }),
    );
  });

  test('of several runs stops at the first that is refused, and keeps what was sent', async () => {
    answerWith({}, refusal('garmin_rate_limited', { retryAfterSeconds: 3601 }));
    const outcome = await runGarminJob(runs, false);
    expect(outcome).toMatchObject({ results: [{}], partial: { notSent: 2 } });
    expect(inEnglish(describeGarminOutcome(outcome))).toMatch(/^1 of 3 .* in about 2 hours\.$/);
  });

  test('rejects when the first run is refused', async () => {
    answerWith(FORGOTTEN);
    await expect(runGarminJob(runs, false)).rejects.toBe(FORGOTTEN);
  });

  test('an error that left nothing out is no partial send', async () => {
    answerWith({ results: [{ unchanged: true }], error: { code: 'internal_error' }, notSent: 0 });
    const outcome = await runGarminJob({ kind: 'week', items: [] }, false);
    expect(outcome.partial).toBeNull();
    expect(inEnglish(describeGarminOutcome(outcome))).toContain('nothing has changed');
  });
});

test('shows each exercise once, those that the watch lacks first', () => {
  const mapping = (exercise: string, match: string) =>
    ({ exercise, match, garminName: 'BENCH_PRESS', garminCategory: 'PRESS' }) as never;
  const results: GarminSendResult[] = [
    { exercises: [mapping('Press', 'EXACT'), mapping('Row', 'CATEGORY_ONLY')] },
    { exercises: [mapping(' press ', 'GENERIC'), mapping('Hold', 'GENERIC'), mapping(' ', 'EXACT')] },
  ];
  expect(exerciseMatchRows(results)).toEqual([
    { exercise: 'Hold', shownAs: null, tone: 'none' },
    { exercise: 'Row', shownAs: 'Press', tone: 'category' },
    { exercise: 'Press', shownAs: 'Bench press', tone: 'exact' },
  ]);
});

test.each([
  [undefined, 'in a few minutes'],
  [90, 'in a minute'],
  [91, 'in about 2 minutes'],
  [3600, 'in about an hour'],
  [3601, 'in about 2 hours'],
  [660 * 60, 'in about 11 hours'],
  [660 * 60 + 1, 'tomorrow'],
])('%s seconds are "%s"', (seconds, words) => {
  expect(inEnglish(garminWaitPhrase(seconds))).toBe(words);
});

test('reads days, and the first address of a notice', () => {
  expect([garminDayLabel('2026-12-23T10:00:00Z'), garminDayLabel('soon')]).toEqual(['Wed, Dec 23', null]);
  expect(splitNoticeLink('See https://a.example/x. Then (http://b) go.')).toEqual({
    before: 'See ',
    url: 'https://a.example/x',
    after: '. Then (http://b) go.',
  });
  expect(splitNoticeLink('None')).toEqual({ before: 'None', url: null, after: '' });
});

test('finds the latest send of each item', () => {
  const push = (garminPushId: string, entityId: string, pushedAt: string): GarminPush => ({
    garminPushId,
    entityId,
    pushedAt,
    kind: 'WORKOUT',
  });
  const pushes = [push('1', 'a', '1'), push('2', 'b', '2'), push('3', 'a', '3'), push('4', 'a', '3')];
  expect(pushesFor(pushes, ['a', 'c']).map(({ garminPushId }) => garminPushId)).toEqual(['3']);
  expect(pushesFor(undefined, ['a'])).toEqual([]);
});
