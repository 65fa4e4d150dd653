import { inEnglish, type Phrase, phrase, type Translate } from '../../localization/phrase.ts';
import { clockText } from '../../units/formatDuration.ts';
import type { MeasurementSystem } from '../../units/MeasurementSystem.ts';
import type { RunEffort, RunKind, RunPhase, RunSession, RunStep } from './RunPlan.ts';

export const MILE_KM = 1.609344;

export const RUN_KIND_LABELS: Readonly<Record<RunKind, Phrase>> = {
  easy: phrase('Easy run'),
  long: phrase('Long run'),
  intervals: phrase('Intervals'),
  tempo: phrase('Tempo'),
  progression: phrase('Progression'),
  hills: phrase('Hills'),
  'run-walk': phrase('Run / walk'),
  event: phrase('Race day'),
};

export const RUN_PHASE_LABELS: Readonly<Record<RunPhase, Phrase>> = {
  Base: phrase('Base'),
  Build: phrase('Build'),
  Peak: phrase('Peak'),
  Recovery: phrase('Recovery'),
  Taper: phrase('Taper'),
};

interface RunEffortBand {
  /** On a scale of 1 to 10. */
  min: number;
  max: number;
  /** How it feels. */
  cue: Phrase;
}

export const RUN_EFFORT: Readonly<Record<RunEffort, RunEffortBand>> = {
  easy: { min: 2, max: 4, cue: phrase('You can talk in whole sentences.') },
  steady: { min: 4, max: 5, cue: phrase('Breathing deeper, still relaxed.') },
  tempo: { min: 6, max: 7, cue: phrase('Comfortably hard: a few words at a time.') },
  threshold: { min: 7, max: 8, cue: phrase('Hard, and you could hold it for an hour.') },
  fast: { min: 8, max: 9, cue: phrase('Fast and controlled. One word at most.') },
  hard: { min: 9, max: 10, cue: phrase('Nearly all you have, with good form.') },
  race: { min: 7, max: 10, cue: phrase('Begin calmly and finish strong.') },
};

/** "45 min", "1 h", "1 h 35 min" */
export function runMinutesLabel(minutes: number): Phrase {
  const whole = Math.max(0, Math.round(minutes));
  const [hours, rest] = [Math.floor(whole / 60), whole % 60];
  if (hours === 0) return phrase('{minutes} min', { minutes: rest });
  return rest === 0
    ? phrase('{hours} h', { hours })
    : phrase('{hours} h {minutes} min', { hours, minutes: rest });
}

/** An estimate, so about as far. Only a race is measured. */
export function runDistanceLabel(km: number, system: MeasurementSystem, kind: RunKind): Phrase {
  if (kind === 'event') return raceDistanceLabel(km, system);
  return system === 'imperial'
    ? phrase('~{distance} mi', { distance: (km / MILE_KM).toFixed(1) })
    : phrase('~{distance} km', { distance: km.toFixed(1) });
}

/** For what is measured: a race, or a step that ends after so far. */
export const raceDistanceLabel = (km: number, system: MeasurementSystem): Phrase =>
  system === 'imperial'
    ? phrase('{distance} mi', { distance: (km / MILE_KM).toFixed(1) })
    : phrase('{distance} km', { distance: km.toFixed(1) });

export const runEffortLabel = (effort: RunEffort): Phrase => {
  const { min, max } = RUN_EFFORT[effort];
  return phrase('Effort {min}–{max}', { min, max });
};

/** Null for a step that names no pace. */
export function runPaceLabel({ paceSecondsPerKm: pace }: RunStep, system: MeasurementSystem): Phrase | null {
  if (!pace) return null;
  const factor = system === 'imperial' ? MILE_KM : 1;
  const range = {
    low: clockText(Math.round(pace.min * factor)),
    high: clockText(Math.round(pace.max * factor)),
  };
  return system === 'imperial'
    ? phrase('Suggested {low}–{high} /mi', range)
    : phrase('Suggested {low}–{high} /km', range);
}

const TERRAIN_PROMPTS = {
  hilly: phrase('Include runnable hills with gentle descents and suitable recovery stretches.'),
  rolling: phrase('Prefer gently rolling runnable paths.'),
  flat: phrase('Prefer flat, runnable paths.'),
};

/** What the assistant is asked when somebody wants a way for a session. */
export function runRoutePrompt(
  session: Pick<RunSession, 'title' | 'minutes' | 'estimatedKm'> & { terrain?: keyof typeof TERRAIN_PROMPTS },
  distanceKm = session.estimatedKm,
  t: Translate = inEnglish,
): string {
  if (!distanceKm || distanceKm < 0.2 || distanceKm > 100) {
    throw new Error('Choose a route distance between 0.2 and 100 km.');
  }
  const title = t(session.title);
  return [
    t('An approximately {distance} km running loop near me for {session}.', {
      distance: distanceKm.toFixed(1),
      session: title.toLowerCase(),
    }),
    t(TERRAIN_PROMPTS[session.terrain ?? 'flat']),
    t('Prefer few road crossings.'),
    t('This distance is an estimate for a {minutes}-minute session; effort matters more than pace.', {
      minutes: session.minutes,
    }),
  ].join(' ');
}
