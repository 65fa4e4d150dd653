import { type Phrase, phrase } from '../../localization/phrase.ts';
import { formatLoad, type LoadUnit } from './lastSession.ts';
import type { ProgressionResult } from './SetTarget.ts';

/** A short sentence with the reason for a target, or null if it needs none. */
export function formatProgressionReason(result: ProgressionResult, unit: LoadUnit): Phrase | null {
  const load = (kilograms: number) => `${formatLoad(kilograms, unit)} ${unit}`;
  switch (result.kind) {
    case 'planned':
      return null;
    case 'written':
      return phrase('Written for this day, so it stays.');
    case 'first-time': {
      const { minReps, maxReps } = result.params;
      if (minReps === maxReps) return phrase('Take a weight you can lift {reps} times.', { reps: maxReps });
      return phrase('Take a weight you can lift {min} to {max} times.', { min: minReps, max: maxReps });
    }
    case 'increase':
      return phrase('All reps done last time, so {load} more.', {
        load: load(result.params.toKg - result.params.fromKg),
      });
    case 'add-reps':
      return phrase('Same weight, one more rep.');
    case 'big-step':
      return result.params.nextKg === null
        ? phrase('There is no heavier weight, so add a rep.')
        : phrase('{load} is a big step, so add reps first.', { load: load(result.params.nextKg) });
    case 'unfinished':
      return phrase('{done} of {planned} sets done last time, so the same again.', result.params);
    case 'harder-than-planned':
      return phrase('It was harder than planned last time, so the same again.');
    case 'missed':
      return phrase('Below {reps} reps last time, so the same weight again.', {
        reps: result.params.minReps,
      });
    case 'ease-back':
      return phrase('{load} was too much {times} times. Take a run-up.', {
        load: load(result.params.fromKg),
        times: result.params.misses,
      });
    case 'comeback':
      return phrase('Back after {weeks} weeks, so a little lighter.', result.params);
    case 'estimated':
      return phrase('Worked out from your {load} × {reps}.', {
        load: load(result.params.fromKg),
        reps: result.params.fromReps,
      });
    case 'training-max':
      return phrase('{percent}% of your training max of {load}.', {
        percent: result.params.percent,
        load: load(result.params.trainingMaxKg),
      });
    case 'deload':
      return phrase('A lighter session on purpose, to recover.');
    case 'hold':
      return phrase('Reach this in every set first.');
    case 'add-set':
      return phrase('All sets reached the top. Add a set, or a harder variation.');
    case 'reps-ladder':
      return phrase('One more rep than in your shortest set last time.');
  }
}
