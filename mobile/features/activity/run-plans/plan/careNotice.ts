import { type Phrase, phrase } from '@corvanta/shared/src/localization/phrase';
import { tooShortLongRun } from '@corvanta/shared/src/running/raceMinutes';
import type { RunPlan } from '@corvanta/shared/src/running/RunPlan';
import { runPlanMode } from '@corvanta/shared/src/running/runPlanCatalog';
import { runMinutesLabel } from '@corvanta/shared/src/running/runPlanLabels';
import type { RunPlanSettings } from '@corvanta/shared/src/running/runPlanSettings';

export const SEE_A_DOCTOR = phrase(
  'Ask your doctor or physiotherapist before you begin. This plan does not know your injury and promises no recovery. Stop when something hurts.',
);

/** What a coach would say before somebody begins: see a doctor first, or don't race that far yet. */
export function careNotice(plan: RunPlan, settings: RunPlanSettings, hasInjury: boolean): Phrase | null {
  if (hasInjury || runPlanMode(settings.goal) === 'clinical') return SEE_A_DOCTOR;
  const longest = tooShortLongRun(plan, settings);
  return longest === null
    ? null
    : phrase(
        'The longest run of this plan takes {length}. That is short for such a race: take more weeks, or run more before you begin.',
        { length: runMinutesLabel(longest) },
      );
}
