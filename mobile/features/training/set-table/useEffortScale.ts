import type { EffortScale } from '#/components/amount-keyboard/EffortScaleToggle';
import {
  saveProgressionAccount,
  useWorkoutProgressionAccount,
} from '#/features/training/progression/useWorkoutProgressionAccount';

/** Whether effort is given as RPE or as repetitions in reserve: one of the person's progression settings. */
export const useEffortScale = (): [EffortScale, (effortScale: EffortScale) => void] => [
  useWorkoutProgressionAccount().account.effortScale ?? 'RPE',
  changeEffortScale,
];

const changeEffortScale = (effortScale: EffortScale) => void saveProgressionAccount({ effortScale });
