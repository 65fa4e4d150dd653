import { expect, test } from 'vitest';
import { getPushupBattleResult, rankPushupBattleParticipants } from './pushupBattle.ts';

const person = (id: string, reps: number, more = {}) => ({ id, name: id, reps, isFinal: true, ...more });
const battle = (more: object) => ({ roomId: 'room', version: 1, participants: [person('a', 1)], ...more });

test.each([
  ['the first format without a game', {}, true],
  ['the second one with the first game', { version: 2, game: 'ONE_MIN_MAX' }, false],
  ['a game without scores', { version: 2, game: 'FLAPPY_BURN' }, false],
  ['nobody', { participants: [] }, false],
  ['less than no push-ups', { participants: [person('a', -1)] }, false],
  ['no room', { roomId: '' }, false],
])('a battle with %s: %j is valid: %s', (_name, more, isValid) =>
  expect(getPushupBattleResult(battle(more)) !== null).toBe(isValid),
);

test('equals share a place', () => {
  const participants = [person('d', 20), person('c', 25), person('a', 30), person('b', 25)];
  const placesOf = (more: object) => {
    const result = getPushupBattleResult(battle(more));
    return result && rankPushupBattleParticipants(result).map(({ id, rank }) => `${rank} ${id}`);
  };
  expect(placesOf({ participants })).toEqual(['1 a', '2 b', '2 c', '4 d']);
  const scored = [
    person('a', 9, { score: 5, survivedMs: 100 }),
    person('b', 1, { score: 5, survivedMs: 900 }),
    person('c', 1, { score: 8 }),
  ];
  expect(placesOf({ version: 2, game: 'FLAPPY_BURN', participants: scored })).toEqual(['1 c', '2 b', '3 a']);
});
