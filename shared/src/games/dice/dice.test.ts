/*
 * Plays the dice game's logic without a screen: the physics are stepped frame by frame from fixed
 * seeds, and then come the reading of a roll, the timer's cues, the daily count and the packs'
 * tables. A simulation is changed in place by each throw and step, so every run creates its own.
 */
import { expect, test } from 'vitest';
import { TEXTS } from '../../localization/spanish/spanish.table.ts';
import { countRound } from './dayRounds.ts';
import { DicePhase, type DiceTable } from './DiceSim.ts';
import { DICE_PACKS } from './dicePacks.table.ts';
import { diceTimerCues, diceTimerMomentAt } from './diceTimer.ts';
import { resolveRoll } from './resolveRoll.ts';
import { createDiceSim, finishRoll, stepDiceSim, throwDice } from './rollDice.ts';

/**
 * A die that lies square to the walls has its centre between 65 and 293 across, and between 69 and
 * 235 down.
 */
const TABLE: DiceTable = { left: 20, top: 24, right: 338, bottom: 280, size: 90 };
const FRAME = 1 / 60;

test('a thousand throws lie still in time, apart from each other, and show each side about as often', () => {
  const shown = [Array.from({ length: 6 }, () => 0), Array.from({ length: 6 }, () => 0)];
  for (let seed = 1; seed <= 1000; seed++) {
    const sim = createDiceSim(TABLE, seed * 7919);
    // Every third throw has no fling at all; the others reach up to 3000, in a direction that
    // changes with the seed.
    const fling = seed % 3 === 0 ? 0 : 300 * (seed % 11);
    throwDice(sim, TABLE, Math.cos(seed) * fling, Math.sin(seed) * fling);
    let seconds = 0;
    while (sim.phase === DicePhase.Rolling) {
      stepDiceSim(sim, TABLE, FRAME, 0, 0, 0.6); // a hand trembles
      seconds += FRAME;
      // Without this limit, a throw that never comes to rest would hang the test.
      if (seconds > 3) throw new Error(`Throw ${seed} goes on.`);
    }
    const [first, second] = sim.dice;
    // `fromX` and `fromY` hold where a die came to lie, before it glides to show its result.
    expect(Math.hypot(first.fromX - second.fromX, first.fromY - second.fromY) / TABLE.size).toBeGreaterThan(
      1.2,
    );
    for (const [index, die] of sim.dice.entries()) {
      expect(die.fromX).toBeGreaterThanOrEqual(TABLE.left + TABLE.size / 2 - 1);
      expect(die.fromX).toBeLessThanOrEqual(TABLE.right - TABLE.size / 2 + 1);
      expect(die.fromY).toBeGreaterThanOrEqual(TABLE.top + TABLE.size / 2 - 1);
      expect(die.fromY).toBeLessThanOrEqual(TABLE.bottom - TABLE.size / 2 + 1);
      const counts = shown[index] ?? [];
      counts[die.face] = (counts[die.face] ?? 0) + 1;
    }
  }
  // An even share would be about 167 of 1000. The seeds are fixed, so the counts don't vary
  // between runs.
  for (const count of shown.flat()) {
    expect(count).toBeGreaterThan(120);
    expect(count).toBeLessThan(215);
  }
});

test('a shake starts a roll, which ends only when the phone is held still', () => {
  const sim = createDiceSim(TABLE, 5);
  let starts = 0;
  // Four seconds at 12, well above `SHAKE_THRESHOLD`, must count as one roll and not as a new one
  // each frame.
  for (let frame = 0; frame < 240; frame++) {
    stepDiceSim(sim, TABLE, FRAME, 300, 0, 12);
    starts += sim.started;
  }
  expect(starts).toBe(1);
  expect(sim.phase).toBe(DicePhase.Rolling);
  // `landed` tells only of the last step, so the loop stops at once, before another step could
  // clear it.
  for (let frame = 0; frame < 240 && sim.landed === 0; frame++) stepDiceSim(sim, TABLE, FRAME, 0, 0, 0.6);
  expect(sim.landed).toBe(1);
});

test('the same throw of the same dice has the same result, also without motion', () => {
  const roll = () => {
    const sim = createDiceSim(TABLE, 42);
    throwDice(sim, TABLE, 900, -400);
    finishRoll(sim, TABLE);
    return sim;
  };
  // This compares the whole state, with the seed and both positions, and not just the faces.
  expect(roll()).toEqual(roll());
  expect(roll().landed).toBe(1);
});

const [legs] = DICE_PACKS;
const squats = legs.moves.find(({ hold }) => !hold);
const wallSit = legs.moves.find(({ hold }) => hold);

// A held position can't be counted, so its 12 repetitions become 12 seconds.
test.each([
  ['a count', { kind: 'reps', reps: 12 }, squats, '12', null, '12 squats'],
  ['a time', { kind: 'seconds', seconds: 20 }, squats, null, 20, 'Squats for 20 seconds'],
  ['a held position', { kind: 'reps', reps: 12 }, wallSit, null, 12, 'Wall sit for 12 seconds'],
] as const)('%s', (_, amount, move, figure, seconds, spoken) => {
  if (!move) throw new Error('The pack lacks the move.');
  const roll = resolveRoll(amount, move);
  expect([roll.figure, roll.timer?.seconds ?? null, roll.spoken]).toEqual([figure, seconds, spoken]);
});

// One second of getting ready comes first, so 30 seconds end at 31000 and the beeps fall with 3, 2
// and 1 seconds left. Of 2 seconds only the last gets a beep, since the start is already marked by
// "go".
test('the clock counts down its last seconds and never shows 0 before it is over', () => {
  const at = (seconds: number) => diceTimerCues({ seconds }).map(({ atMs, cue }) => `${cue} ${atMs}`);
  expect(at(0)).toEqual(['go 1000']);
  expect(at(2)).toEqual(['go 1000', 'beep 2000']);
  expect(at(30)).toEqual(['go 1000', 'beep 28000', 'beep 29000', 'beep 30000']);
  expect(diceTimerMomentAt({ seconds: 30 }, -50)).toEqual({ stage: 'ready', remaining: 1, progress: 0 });
  expect(diceTimerMomentAt({ seconds: 30 }, 30_999).remaining).toBe(1);
  expect(diceTimerMomentAt({ seconds: 30 }, 31_000).stage).toBe('done');
});

test('rounds begin anew each day', () => {
  // An empty day equals no date, so the first round counts from 0.
  const monday = countRound(countRound({ day: '', rounds: 0 }, '2026-03-09'), '2026-03-09');
  expect(monday.rounds).toBe(2);
  expect(countRound(monday, '2026-03-10')).toEqual({ day: '2026-03-10', rounds: 1 });
});

test('every pack fills both dice, and what it says can be said in Spanish', () => {
  for (const { moves, amounts, label } of DICE_PACKS) {
    expect([moves.length, amounts.length]).toEqual([6, 6]);
    const texts = [label, ...moves.flatMap(({ name, cue }) => [name, cue])];
    expect(texts.filter(({ source }) => !(source in TEXTS))).toEqual([]);
    expect(amounts.filter((amount) => amount.kind === 'reps' && amount.reps < 10)).toEqual([]);
  }
});
