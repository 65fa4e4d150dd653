import { expect, test } from 'vitest';
import { flappyCues, flappySchedule, type FlappySnapshot } from './bird/flappyCues';
import { stripesOf } from './bird/stripesOf';
import { jitterPercent, lostShare, rangeRatio, summarize } from './lab/labMetrics';
import type { ChallengeParticipantState } from './room/ChallengeRoom';
import { findStarter, mayStart, waitingHint } from './room/lobbyRules';
import { findLeader, sortByCount, sortByFlight, sortFlappyLive } from './room/standings';
import { setupProgress, setupStep } from './setup/setupProgress';

const row = (id: string, more: Partial<ChallengeParticipantState> = {}): ChallengeParticipantState => ({
  id,
  name: id,
  color: '#ffffff',
  avatarUri: null,
  ready: false,
  count: 0,
  phase: 'counting',
  score: 0,
  survivedMs: null,
  isCreator: false,
  connected: true,
  ...more,
});
const idsOf = (rows: readonly ChallengeParticipantState[]) => rows.map(({ id }) => id).join('');

test('who has more stands first, and who still flies before all who are down', () => {
  const rows = [
    row('c', { count: 3, score: 2, survivedMs: 10 }),
    row('b', { count: 3, score: 2 }),
    row('a', { count: 9, score: 1, phase: 'done' }),
    row('d', { score: 5, connected: false }),
  ];
  expect(idsOf(sortByCount(rows))).toBe('abcd');
  expect(idsOf(sortByFlight(rows))).toBe('dcba');
  expect(idsOf(sortFlappyLive(rows, 'c'))).toBe('bdca');
  expect([findLeader(rows, 'ONE_MIN_MAX'), findLeader([row('a'), row('b')], 'ONE_MIN_MAX')]).toEqual([
    'a',
    null,
  ]);
  expect(findLeader(rows.slice(0, 2), 'ONE_MIN_MAX')).toBeNull();
});

test('two who are ready can start, and one alone, but nobody who only has others looking on', () => {
  const lobby = (...others: ChallengeParticipantState[]) => ({
    rows: [row('me'), ...others],
    selfId: 'me',
    starterId: 'me',
    isReady: false,
    isInvited: false,
    isPublic: false,
  });
  expect(mayStart(lobby())).toBe(true);
  expect(mayStart(lobby(row('ben', { connected: false, phase: 'declined' })))).toBe(true);
  expect(mayStart(lobby(row('ben')))).toBe(false);
  expect(mayStart(lobby(row('ben'), row('zoe', { ready: true })))).toBe(true);
  expect(waitingHint(lobby(row('ben')))?.source).toBe('Waiting for {name} to get ready');
  expect(waitingHint({ ...lobby(), isInvited: true })?.source).toMatch(/^Nobody is waiting here/);
  expect(waitingHint({ ...lobby(row('ben')), starterId: 'ben' })?.source).toMatch(/^Get ready/);
});

test('with friends the host begins, and in the public room whoever is ready or has played', () => {
  const present = ['ann', 'me', 'zoe'].map((id, joinedAt) => {
    const participant = { id, name: id, color: '#ffffff', avatarUri: null };
    return { participant, able: true, ready: id !== 'ann', phase: 'joined' as const, joinedAt };
  });
  const ask = (isPublic: boolean, selfId: string, state: 'lobby' | 'finished', playerIds: string[] = []) =>
    findStarter({ meta: { state, creatorId: null, playerIds }, present, selfId, isPublic });
  expect([ask(false, 'me', 'lobby'), ask(false, 'me', 'finished')]).toEqual(['ann', 'ann']);
  expect(['ann', 'me', 'zoe'].map((id) => ask(true, id, 'lobby'))).toEqual(['me', 'me', 'zoe']);
  expect(['ann', 'me', 'zoe'].map((id) => ask(true, id, 'finished', ['zoe', 'gone']))).toEqual([
    'zoe',
    'zoe',
    'zoe',
  ]);
  expect(ask(true, 'me', 'finished', ['gone'])).toBe('me');
});

test.each([
  [{}, 'set'],
  [{ practiceReps: 1, game: 'FLAPPY_BURN' }, 'rep'],
  [{ phase: 'calibrating' }, 'lock'],
  [{ phase: 'calibrating', setupIssue: 'off-center' }, 'place'],
  [{ phase: 'lost' }, 'place'],
  [{ status: 'starting' }, 'camera'],
] as const)('with %j the camera asks for: %s', (more, step) => {
  const status = {
    status: 'running',
    phase: 'up',
    setupIssue: null,
    practiceReps: 1,
    game: 'ONE_MIN_MAX',
  } as const;
  const tracking = { ...status, ...more };
  expect(setupStep(setupProgress(tracking), tracking.status === 'running')).toBe(step);
});

test('what happens in a flight is heard, and what is said of others not at the end', () => {
  const flying: FlappySnapshot = { state: 'live', score: 1, isDown: false, fallen: 0 };
  expect(flappyCues({ ...flying, state: 'countdown', score: 0 }, flying)).toEqual(['music', 'pass']);
  expect(flappyCues(flying, { ...flying, isDown: true, fallen: 1 })).toEqual(['crash', 'musicStop', 'ko']);
  expect(flappyCues(flying, { ...flying, state: 'finished', fallen: 2 })).toEqual(['finish', 'musicStop']);
  expect(flappySchedule(['ko'], 1000, 900)).toEqual([{ sound: 'ko', at: 1250, reaction: true }]);
  expect(flappySchedule(['crash', 'ko'], 1000, -Infinity).map(({ at }) => at)).toEqual([1000, 1350]);
});

test('the lab measures noise and range from distances', () => {
  const frames = (...values: (number | null)[]) => values.map((proximity, ts) => ({ ts, proximity }));
  const steady = frames(1, 1, 1, 1, 1, 1, 1, 1);
  expect([jitterPercent(steady), jitterPercent(steady.slice(1)), lostShare([])]).toEqual([0, null, 1]);
  expect(rangeRatio(frames(1, 1, 1, 1, 1, 1, 1, 1, 1, 0.25))).toBe(4);
  const still = frames(1, 0.99, 1, 0.99, 1, 0.99, 1, 0.99, 1);
  const reps = frames(1, 1, 1, 1, 1, 1, 1, 1, 1, 0.25, null, null);
  const { score, precision, lost } = summarize({ still, reps, repCount: 1 });
  expect(score).toBeCloseTo((precision ?? 0) * (1 - lost));
  expect(summarize({ still: steady, reps, repCount: 1 }).precision).toBeNull();
});

test('a pipe of no height has no stripes', () => {
  expect(stripesOf(0, 50, 50, 40)).toBe('');
  expect(stripesOf(0, 0, 50, 40).match(/M/g)).toHaveLength(6);
});
