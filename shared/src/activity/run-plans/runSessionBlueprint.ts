import { inEnglish, phrase } from '../../localization/phrase.ts';
import type {
  IntervalBlueprint,
  IntervalSegment,
  IntervalSegmentKind,
} from '../../training/intervals/blueprint.ts';
import type { RunSession, RunStep } from './RunPlan.ts';
import { expandRunBlocks, isHard, runSessionBlocks } from './runSteps.ts';

/** What a session's shape follows from. */
type SessionShape = Pick<RunSession, 'kind' | 'steps' | 'blocks'>;

/** A session as the interval timer draws it, or null where there is nothing but even running. */
export function runSessionBlueprint(session: SessionShape): IntervalBlueprint | null {
  if (session.kind === 'event') return null;
  const kinds = stepKinds(session);
  const steps = session.steps
    .map((step, place) => ({ step, kind: kinds[place] ?? 'work', seconds: Math.round(step.minutes * 60) }))
    .filter(({ seconds }) => seconds > 0);
  if (!steps.some(({ kind }) => kind === 'work')) return null;

  let rounds = 0;
  const segments = steps.map(({ step, kind, seconds }, exerciseIndex): IntervalSegment => {
    if (kind === 'work') rounds += 1;
    return {
      kind,
      seconds,
      label: step.label,
      exerciseIndex,
      setNumber: null,
      round: kind === 'work' || kind === 'recovery' ? rounds || null : null,
      target: targetOf(step),
    };
  });
  const of = (kind: IntervalSegmentKind) => segments.filter((segment) => segment.kind === kind);
  const sum = (kind: IntervalSegmentKind) => of(kind).reduce((all, { seconds }) => all + seconds, 0);
  const isRunWalk = session.kind === 'run-walk';
  const hasActiveRecovery = steps.some(
    ({ step, kind }) => kind === 'recovery' && /active recovery/i.test(inEnglish(step.label)),
  );
  return {
    segments,
    rounds,
    workSeconds: commonLength(of('work')),
    recoverySeconds: commonLength(of('recovery')),
    warmupSeconds: sum('warmup'),
    cooldownSeconds: sum('cooldown'),
    totalWorkSeconds: sum('work'),
    totalRecoverySeconds: sum('recovery'),
    totalSeconds: segments.reduce((all, { seconds }) => all + seconds, 0),
    workTarget: of('work').find(({ target }) => target)?.target ?? null,
    recoveryTarget: of('recovery').find(({ target }) => target)?.target ?? null,
    ...(isRunWalk && { workLabel: phrase('Jog') }),
    recoveryLabel: isRunWalk
      ? phrase('walk')
      : hasActiveRecovery
        ? phrase('active recovery')
        : phrase('recovery'),
    hasDeclaredPhases: true,
    mode: 'circuit',
  };
}

const commonLength = (segments: readonly IntervalSegment[]) => {
  const [first] = segments;
  return first && segments.every(({ seconds }) => seconds === first.seconds) ? first.seconds : null;
};

const targetOf = ({ heartRatePercent: percent }: RunStep) =>
  percent ? { minPercent: percent.min, maxPercent: percent.max } : null;

/** For each block of a session, what the steps of its first round are. */
export function runBlockStepKinds(session: SessionShape): IntervalSegmentKind[][] {
  const kinds = stepKinds(session);
  let offset = 0;
  return runSessionBlocks(session).map(({ steps, repetitions }) => {
    const ofBlock = steps.map((_step, place) => kinds[offset + place] ?? 'work');
    offset += steps.length * repetitions;
    return ofBlock;
  });
}

/** What each step is for: said by itself, by its block, or by its place among the hard ones. */
function stepKinds({ steps, blocks, kind }: SessionShape): IntervalSegmentKind[] {
  const works = (step: RunStep) =>
    step.phase === 'work' || isHard(step) || (kind === 'run-walk' && /jog|run/i.test(inEnglish(step.label)));
  const inWorkBlock = (blocks ?? []).flatMap((block) =>
    expandRunBlocks([block]).map(() => block.steps.some(isHard)),
  );
  const marks = inWorkBlock.length === steps.length ? inWorkBlock : [];
  const first = steps.findIndex(works);
  const last = steps.findLastIndex(works);
  return steps.map((step, place) => {
    if (step.phase && step.phase !== 'easy') return step.phase;
    if (works(step)) return 'work';
    if (marks[place]) return 'recovery';
    if (place < first) return 'warmup';
    return place > last ? 'cooldown' : 'recovery';
  });
}
