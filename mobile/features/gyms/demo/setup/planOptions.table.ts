import { type Phrase, phrase } from '@corvanta/shared/src/localization/phrase';
import type { DoorRule } from '../autoLock';

export interface PlanOption {
  id: string;
  name: Phrase;
  priceUsd: number;
  per: Phrase;
}

/** What a gym may offer from its first day. */
export const PLAN_OPTIONS: readonly PlanOption[] = [
  { id: 'unlimited', name: phrase('Unlimited'), priceUsd: 129, per: phrase('a month') },
  { id: 'threeX', name: phrase('Three a week'), priceUsd: 99, per: phrase('a month') },
  { id: 'dropIn', name: phrase('Drop-in'), priceUsd: 20, per: phrase('once') },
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
