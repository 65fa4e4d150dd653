import { inEnglish } from '@corvanta/shared/src/localization/phrase';
import { contrastRatio } from '@corvanta/shared/src/utils/colour/contrast';
import { workoutStreakMilestoneInfo } from '@corvanta/shared/src/training/streaks/workoutStreak';
import { describe, expect, test } from 'vitest';
import { auroraColours } from './auroraColours';
import { planConfetti } from './confettiPlan';
import { planDominoes } from './dominoPlan';
import { glassColours } from './glassPlan';
import { levelOf } from './neonFlicker';
import { planOrbit } from './orbitPlan';
import { readableOn } from './tickerColours';
import { planTyping } from './typewriterPlan';

const infoOf = (days: number) => workoutStreakMilestoneInfo(days, inEnglish);

describe('confetti', () => {
  test.each([
    [1, 1, false, 2400],
    [5, 3, false, 3350], // a milestone is never quiet
    [12, 2, false, 2950],
    [365, 5, true, 4500],
  ])('%d days fire %i volleys', (days, count, hasSalvo, doneAt) => {
    const { volleys, lastAt, identityAt, ...plan } = planConfetti(infoOf(days), { width: 390, height: 844 });
    expect(volleys).toHaveLength(count);
    expect(plan).toMatchObject({ hasSalvo, doneAt, outroAt: doneAt - 460 });
    expect(identityAt).toBe(lastAt + 420);
    expect(volleys.flatMap(({ pieces }) => pieces).length).toBeLessThanOrEqual(60);
    // Nothing is cut off, and each cannon fires to its own side.
    const salvos = volleys.filter(({ salvo }) => salvo);
    expect(salvos.every(({ atMs, flightMs }) => atMs + flightMs <= doneAt)).toBe(true);
    const regular = volleys.filter(({ salvo }) => !salvo);
    const strays = regular.flatMap(({ side, pieces }) => pieces.filter(({ launchX }) => launchX * side < 0));
    expect(strays).toEqual([]);
  });
});

test.each([
  [1, 1, 2620],
  [2, 2, 2960],
  [8, 8, 3860],
  [24, 24, 3910],
  [400, 24, 3910],
])('%d days are %i dots in orbit, which are done after %d ms', (days, count, done) => {
  const { dots, timeline } = planOrbit(days, 844);
  expect(dots).toHaveLength(count);
  expect(timeline.done).toBeCloseTo(done);
});

test.each([
  [1, 0, 640],
  [5, 4, 640],
  [100, 12, 832],
  [365, 12, 832],
])('%d days push %i dominoes, in the time that a celebration has', (days, count, pushAt) => {
  const plan = planDominoes(infoOf(days), 390);
  expect(plan.tiles).toHaveLength(count);
  expect(plan.pushAt).toBe(pushAt);
  expect(plan.doneAt).toBe(plan.bigHitAt + 700 + 190 + 1250 + 540);
  expect(plan.doneAt).toBeLessThan(12_000);
  expect(plan.tiles.at(-1)?.label ?? null).toBe(days <= 100 && count > 0 ? String(days - 1) : null);
});

test('letters are typed one by one, whatever they are made of', () => {
  expect(planTyping('5 días').ticks).toHaveLength(1);
  expect(planTyping('12 days in a row').ticks).toHaveLength(2);
  const { words, ends, ticks } = planTyping('Go 👩‍👩‍👧!');
  expect(words.map((word) => word.map(({ char }) => char))).toEqual([
    ['G', 'o'],
    ['👩‍👩‍👧', '!'],
  ]);
  expect([ends.length, ticks.length]).toEqual([5, 0]);
});

test('a neon tube is dark before its time, and steady at the end', () => {
  const tube = { startMs: 100, steps: [[0.5, 50] as const, [1, 100] as const] };
  expect([0, 125, 150, 200, 900].map((ms) => levelOf(ms, tube))).toEqual([0, 0.25, 0.5, 0.75, 1]);
});

test('colours read on what they stand on, also those that are none', () => {
  expect(readableOn('#ffbf00', '#141024', 4.5)).toBe('#ffbf00');
  expect(contrastRatio(readableOn('#ffbf00', '#fff6df', 4.5), '#fff6df')).toBeGreaterThanOrEqual(4.5);
  expect(glassColours('#000').ink).toBe('#999999');
  expect(glassColours('#ffbf00').ink).toBe('#ffbf00');
  expect(auroraColours('orange').tone(0, 0.6, 1)).toBe(auroraColours('#6CBEFF').tone(0, 0.6, 1));
  expect(auroraColours('#808080').tone(0, 0.5, 0.4)).toBe('rgba(64,128,191,0.4)');
});
