import { inEnglish } from '../../localization/phrase.ts';
import type { GuidedRun, GuidedRunResult } from './GuidedRun.ts';
import type { RunSession, RunStep } from './RunPlan.ts';
import type { CoachCueKey } from './runCoachScripts.ts';

export interface GuidedRunProgress {
  /** The number of steps when it is done. */
  index: number;
  step: RunStep | null;
  next?: RunStep;
  remainingSeconds: number;
  stepElapsedSeconds: number;
  totalSeconds: number;
  completed: boolean;
  /** 0 to 1. */
  progress: number;
}

export const createGuidedRun = (
  planKey: string,
  run: RunSession,
  ownerId: string,
  userRunningPlanId?: string,
): GuidedRun => ({
  planKey,
  ownerId,
  run,
  skippedSeconds: 0,
  skippedSteps: [],
  ...(userRunningPlanId && { userRunningPlanId }),
});

const secondsOf = ({ minutes }: RunStep) => Math.max(1, Math.round(minutes * 60));

/** Where the runner is in the session. It needs nothing but the recording's time, so it outlives the app. */
export function guidedRunProgress(guided: GuidedRun, elapsedSeconds: number): GuidedRunProgress {
  const { steps } = guided.run;
  const totalSeconds = steps.reduce((sum, step) => sum + secondsOf(step), 0);
  const position = Math.max(0, Math.floor(elapsedSeconds)) + guided.skippedSeconds;
  let start = 0;
  for (const [index, step] of steps.entries()) {
    const end = start + secondsOf(step);
    const next = steps[index + 1];
    if (end > position) {
      return {
        index,
        step,
        ...(next && { next }),
        remainingSeconds: end - position,
        stepElapsedSeconds: position - start,
        totalSeconds,
        completed: false,
        progress: position / totalSeconds,
      };
    }
    start = end;
  }
  return {
    index: steps.length,
    step: null,
    remainingSeconds: 0,
    stepElapsedSeconds: 0,
    totalSeconds,
    completed: true,
    progress: 1,
  };
}

export type StepPhase = NonNullable<RunStep['phase']>;

/** What a step is for, also in plans that only say so in words. */
export function runStepPhase(step: RunStep, index: number, count: number): StepPhase {
  if (step.phase) return step.phase;
  if (step.effort !== 'easy') return 'work';
  const label = inEnglish(step.label);
  if (/warm/i.test(label)) return 'warmup';
  if (/cool/i.test(label)) return 'cooldown';
  const isBetween = index > 0 && index < count - 1;
  return isBetween && /recover|rest|walk/i.test(label) ? 'recovery' : 'easy';
}

/** Goes on to the start of the next step. */
export function skipGuidedRunStep(guided: GuidedRun, elapsedSeconds: number): GuidedRun {
  const { completed, remainingSeconds, index } = guidedRunProgress(guided, elapsedSeconds);
  if (completed) return guided;
  return {
    ...guided,
    skippedSeconds: guided.skippedSeconds + remainingSeconds,
    skippedSteps: [...guided.skippedSteps, index],
  };
}

export function guidedRunResult(guided: GuidedRun, elapsedSeconds: number): GuidedRunResult {
  const { totalSeconds, completed } = guidedRunProgress(guided, elapsedSeconds);
  const { run, planKey, ownerId, userRunningPlanId, skippedSeconds, skippedSteps } = guided;
  return {
    planKey,
    ...(userRunningPlanId && { userRunningPlanId }),
    ownerId,
    sessionId: run.id,
    scheduledDate: run.date,
    title: inEnglish(run.title),
    plannedSeconds: totalSeconds,
    completedSeconds: Math.min(elapsedSeconds, totalSeconds - skippedSeconds),
    skippedSteps: skippedSteps.length,
    completed: completed && skippedSteps.length === 0,
  };
}

export interface CoachCue {
  /** Changes exactly when there is something new to say. */
  id: string;
  cue: CoachCueKey;
}

const TEN = 10;

/** What the coach says at this moment of the session. */
export function guidedRunCue(guided: GuidedRun, elapsedSeconds: number): CoachCue {
  const { index, step, remainingSeconds, stepElapsedSeconds } = guidedRunProgress(guided, elapsedSeconds);
  if (!step) return { id: 'complete', cue: 'complete' };
  const planned = step.minutes * 60;
  const phase = runStepPhase(step, index, guided.run.steps.length);
  if (remainingSeconds <= TEN && planned > 2 * TEN) return { id: `${index}:ten`, cue: 'ten' };
  if (phase === 'work' && step.minutes >= 2 && stepElapsedSeconds >= planned / 2) {
    return { id: `${index}:halfway`, cue: 'halfway' };
  }
  const isNamed = phase === 'work' && (step.effort === 'steady' || step.effort === 'tempo');
  return { id: `${index}:start`, cue: isNamed ? (step.effort as 'steady' | 'tempo') : phase };
}
