import { type Phrase, phrase } from '../localization/phrase.ts';
import { clamp } from '../utils/clamp.ts';
import { daysBetween, isYmd } from '../utils/localDay.ts';

export type BreathPhase = 'inhale' | 'exhale' | 'holdFull' | 'holdEmpty';

interface CyclePhase {
  phase: BreathPhase;
  seconds: number;
  label?: Phrase;
  instruction?: Phrase;
  targetScale?: number;
}

export interface CyclePattern {
  kind: 'cycle';
  defaultRounds: number;
  cycle: readonly CyclePhase[];
}

/** Deep breaths, then a hold with empty lungs until the person needs air, and one with full lungs. */
export interface PowerPattern {
  kind: 'power';
  defaultRounds: number;
  breathsPerRound: number;
  inhaleSeconds: number;
  exhaleSeconds: number;
  recoveryHoldSeconds: number;
}

export type BreathingPattern = CyclePattern | PowerPattern;

export interface BreathingStep extends CyclePhase {
  key: string;
  segment: 'cycle' | 'power' | 'retention' | 'recovery';
  round: number;
  totalRounds: number;
  breathNumber?: number;
  totalBreaths?: number;
  /** It lasts until the person taps. */
  untilTap?: true;
}

/** A whole session, step by step. */
export function buildBreathingSteps(
  pattern: BreathingPattern,
  rounds = pattern.defaultRounds,
): BreathingStep[] {
  const totalRounds = Math.max(1, Math.round(rounds));
  return Array.from({ length: totalRounds }, (_, index) => index + 1).flatMap((round) =>
    (pattern.kind === 'cycle' ? buildCycle(pattern, round) : buildPowerRound(pattern, round)).map((step) => ({
      ...step,
      round,
      totalRounds,
    })),
  );
}

type RoundStep = Omit<BreathingStep, 'round' | 'totalRounds'>;

const buildCycle = ({ cycle }: CyclePattern, round: number): RoundStep[] =>
  cycle.map((phase, index) => ({ ...phase, key: `c${round}-${index}`, segment: 'cycle' }));

function buildPowerRound(pattern: PowerPattern, round: number): RoundStep[] {
  const { breathsPerRound: totalBreaths, inhaleSeconds, exhaleSeconds, recoveryHoldSeconds } = pattern;
  const breaths = Array.from({ length: totalBreaths }, (_, index) => index + 1).flatMap(
    (breathNumber): RoundStep[] => {
      const breath = { segment: 'power', breathNumber, totalBreaths } as const;
      const key = `r${round}-b${breathNumber}`;
      return [
        { ...breath, key: `${key}-in`, phase: 'inhale', seconds: inhaleSeconds },
        { ...breath, key: `${key}-out`, phase: 'exhale', seconds: exhaleSeconds },
      ];
    },
  );
  return [
    ...breaths,
    { key: `r${round}-retention`, phase: 'holdEmpty', seconds: 0, segment: 'retention', untilTap: true },
    { key: `r${round}-recovery`, phase: 'holdFull', seconds: recoveryHoldSeconds, segment: 'recovery' },
  ];
}

/** How large the breathing circle gets and how small. */
export const BREATH_SCALES = { smallest: 0.45, largest: 1 };

const END_SCALES: Readonly<Record<BreathPhase, number>> = {
  inhale: BREATH_SCALES.largest,
  holdFull: BREATH_SCALES.largest,
  exhale: BREATH_SCALES.smallest,
  holdEmpty: BREATH_SCALES.smallest,
};

/** The circle's size at the end of a step. */
export function phaseEndScale(step: BreathPhase | Pick<BreathingStep, 'phase' | 'targetScale'>): number {
  if (typeof step === 'string') return END_SCALES[step];
  const { smallest, largest } = BREATH_SCALES;
  return step.targetScale === undefined ? END_SCALES[step.phase] : clamp(step.targetScale, smallest, largest);
}

const PHASE_LABELS: Readonly<Record<BreathPhase, Phrase>> = {
  inhale: phrase('Breathe In'),
  exhale: phrase('Breathe Out'),
  holdFull: phrase('Hold'),
  holdEmpty: phrase('Hold'),
};

type Described = Pick<BreathingStep, 'phase' | 'segment' | 'label' | 'instruction'>;

export function phaseLabel({ label, segment, phase }: Described): Phrase {
  if (label?.source) return label;
  if (segment === 'retention') return phrase('Hold');
  return segment === 'recovery' ? phrase('Recovery Hold') : PHASE_LABELS[phase];
}

const SEGMENT_INSTRUCTIONS: Partial<Record<BreathingStep['segment'], Phrase>> = {
  retention: phrase('Hold with empty lungs. Tap when you need to breathe'),
  recovery: phrase('Big breath in and hold'),
  power: phrase('Deep in, let it fall'),
};

/** Null where the circle says it all. */
export const phaseInstruction = ({ instruction, segment }: Described): Phrase | null =>
  instruction?.source ? instruction : (SEGMENT_INSTRUCTIONS[segment] ?? null);

export interface BreathingStats {
  totalSessions: number;
  /** Days in a row. */
  currentStreak: number;
  lastSessionDate?: string | undefined;
}

const daysSince = (lastSessionDate: string | undefined, today: string) =>
  lastSessionDate && isYmd(lastSessionDate) && isYmd(today) ? daysBetween(lastSessionDate, today) : null;

/** The days in a row up to today. A day without a session ends them, but not before it is over. */
export function streakOn({ currentStreak, lastSessionDate }: BreathingStats, today: string): number {
  const days = daysSince(lastSessionDate, today);
  return days === 0 || days === 1 ? currentStreak : 0;
}

/** Counts a session that was finished. */
export function recordBreathingSession(stats: BreathingStats | undefined, today: string): BreathingStats {
  const { totalSessions = 0, currentStreak = 0, lastSessionDate } = stats ?? {};
  const days = daysSince(lastSessionDate, today);
  return {
    totalSessions: totalSessions + 1,
    currentStreak: days === 0 ? Math.max(1, currentStreak) : days === 1 ? currentStreak + 1 : 1,
    lastSessionDate: today,
  };
}
