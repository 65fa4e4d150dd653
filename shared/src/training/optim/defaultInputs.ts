/*
 * Holds the split choices with their labels and builds the complete inputs a session starts from.
 * The builder maps the few profile fields it is given to input values and fills the rest with
 * fixed defaults, such as 60 minutes, the fresh split and empty code lists.
 */
import { type Phrase, phrase } from '../../localization/phrase.ts';
import { optimGoalFromFitnessGoals } from '../progression/goals.ts';
import type { OptimDemoInputs, OptimSplit } from './types.ts';

export const OPTIM_SPLITS: readonly { value: OptimSplit; label: Phrase }[] = [
  { value: 'fresh', label: phrase('Rested') },
  { value: 'fullBody', label: phrase('Full Body') },
  { value: 'upper', label: phrase('Upper Body') },
  { value: 'lower', label: phrase('Lower Body') },
  { value: 'push', label: phrase('Push Day') },
  { value: 'pull', label: phrase('Pull Day') },
];

export interface OptimInputProfile {
  /**
   * Only the exact words 'Beginner' and 'Advanced' count. Null, a missing value or another
   * spelling such as 'beginner' gives intermediate.
   */
  experience?: string | null;
  fitnessGoals?: readonly string[] | null;
  equipmentCodes?: readonly string[];
  executableLoads?: boolean;
  /**
   * Without a date the moment of the call is used, so two calls differ in generationDateIso. An
   * invalid date makes toISOString throw.
   */
  generationDate?: Date;
}

/** What holds until the person says otherwise. */
export const defaultOptimDemoInputs = ({
  experience,
  fitnessGoals,
  equipmentCodes = [],
  executableLoads = false,
  generationDate = new Date(),
}: OptimInputProfile = {}): OptimDemoInputs => ({
  durationMinutes: 60,
  goal: optimGoalFromFitnessGoals(fitnessGoals),
  experience:
    experience === 'Beginner' ? 'beginner' : experience === 'Advanced' ? 'advanced' : 'intermediate',
  split: 'fresh',
  bodyweightOnly: false,
  circuitsEnabled: false,
  supersetsEnabled: false,
  warmupSetsEnabled: true,
  mobilityWarmupEnabled: false,
  mobilityCooldownEnabled: false,
  cardioEnabled: false,
  executableLoadsEnabled: executableLoads,
  availableEquipmentCodes: equipmentCodes,
  selectedMuscleBuckets: [],
  selectedCardioExerciseCodes: [],
  startingExerciseCodes: [],
  focusExerciseCodes: [],
  excludedExerciseCodes: [],
  manualRecoveryPercent: {},
  seed: 0,
  generationDateIso: generationDate.toISOString(),
  nonCoreCountOverride: null,
  coreCountOverride: null,
});
