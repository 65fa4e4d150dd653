import type { ProgressionResult } from '@corvanta/shared/src/training/progression/SetTarget';
import type { IconName } from '#/components/type/Icon';

const ICONS: Record<ProgressionResult['kind'], IconName> = {
  planned: 'clipboard-outline',
  written: 'create-outline',
  'first-time': 'sparkles-outline',
  increase: 'trending-up',
  'add-reps': 'add-circle-outline',
  'big-step': 'add-circle-outline',
  unfinished: 'repeat',
  'harder-than-planned': 'repeat',
  missed: 'repeat',
  'ease-back': 'trending-down',
  comeback: 'leaf-outline',
  estimated: 'calculator-outline',
  'training-max': 'speedometer-outline',
  deload: 'leaf-outline',
  hold: 'repeat',
  'add-set': 'add-circle-outline',
  'reps-ladder': 'trending-up',
};

export const reasonIcon = (result: ProgressionResult | undefined) => ICONS[result?.kind ?? 'planned'];
