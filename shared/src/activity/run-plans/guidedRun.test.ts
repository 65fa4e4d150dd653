import { expect, test } from 'vitest';
import { phrase, phraseFromData } from '../../localization/phrase.ts';
import { mondayFirst } from '../../utils/weekday.ts';
import {
  createGuidedRun,
  guidedRunCue,
  guidedRunProgress,
  guidedRunResult,
  skipGuidedRunStep,
} from './guidedRunProgress.ts';
import type { RunStep } from './RunPlan.ts';

const step = (label: string, minutes: number, effort: RunStep['effort'] = 'easy'): RunStep => ({
  label: phraseFromData(label),
  minutes,
  effort,
});
const guide = (...steps: RunStep[]) =>
  createGuidedRun(
    'key',
    {
      id: 's',
      date: '2026-01-01',
      day: mondayFirst(3),
      kind: 'intervals',
      title: phrase('Run'),
      minutes: 9,
      estimatedKm: null,
      steps,
      why: phrase('For the legs.'),
    },
    'ann',
  );

test('says each cue once, in its order', () => {
  const run = guide(
    step('Warm up', 1),
    step('Effort', 2, 'tempo'),
    step('Walk', 0.3),
    step('Fast', 1.5, 'fast'),
    step('Cool down', 1),
  );
  const said: string[] = [];
  for (let second = 0; second <= 360; second += 1) {
    const { id, cue } = guidedRunCue(run, second);
    if (said.at(-1) !== `${id} ${cue}`) said.push(`${id} ${cue}`);
  }
  expect(said).toEqual([
    '0:start warmup',
    '0:ten ten',
    '1:start tempo',
    '1:halfway halfway',
    '1:ten ten',
    '2:start recovery',
    '3:start work',
    '3:ten ten',
    '4:start cooldown',
    '4:ten ten',
    'complete complete',
  ]);
});

test('a skipped step is neither run nor done', () => {
  const run = guide(step('Warm up', 1), step('Effort', 2, 'fast'));
  const skipped = skipGuidedRunStep(run, 20);
  expect(guidedRunProgress(skipped, 20)).toMatchObject({ index: 1, remainingSeconds: 120 });
  expect(guidedRunResult(skipped, 500)).toMatchObject({
    plannedSeconds: 180,
    completedSeconds: 140,
    skippedSteps: 1,
    completed: false,
  });
  expect(guidedRunResult(run, 180)).toMatchObject({ completed: true });
  expect(skipGuidedRunStep(run, 999)).toBe(run);
  expect(guidedRunCue(guide(), 0).cue).toBe('complete');
});
