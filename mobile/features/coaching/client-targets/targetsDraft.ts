import type { ClientTargetsForm } from '@corvanta/shared/src/coaching/client/clientTargetsForm';
import { isRecord } from '@corvanta/shared/src/utils/isRecord';

/** The coach's texts, and those that they began from. */
export interface TargetsDraft {
  base: ClientTargetsForm;
  values: ClientTargetsForm;
}

const FIELDS = ['weightGoal', 'dailyKcal', 'proteinG', 'carbG', 'fatG'];
const isForm = (stored: unknown): stored is ClientTargetsForm =>
  isRecord(stored) && FIELDS.every((name) => typeof stored[name] === 'string');

export const readTargetsDraft = (stored: unknown): TargetsDraft | null =>
  isRecord(stored) && isForm(stored.base) && isForm(stored.values)
    ? { base: stored.base, values: stored.values }
    : null;
