import { type Phrase, phrase } from '@corvanta/shared/src/localization/phrase';
import type { DoorRule } from '../autoLock';

export interface PlanOption {
  id: string;
  name: Phrase;
  priceUsd: number;
}

/** What a gym may offer from its first day. */
export const PLAN_OPTIONS: readonly PlanOption[] = [
  { id: 'unlimited', name: phrase('Unlimited'), priceUsd: 129 },
  { id: 'threeX', name: phrase('Three a week'), priceUsd: 99 },
  { id: 'dropIn', name: phrase('Drop-in'), priceUsd: 20 },
];

export interface DoorDraft {
  name: string;
  paired: boolean;
  rule: DoorRule;
}

export const DEFAULT_DOORS: readonly DoorDraft[] = [
  { name: 'Front door', paired: false, rule: 'relock5s' },
  { name: 'Back door', paired: false, rule: 'relock5s' },
  { name: 'Office', paired: false, rule: 'staffedHours' },
];
