import type { ClientProfileForm } from '@corvanta/shared/src/coaching/client/clientProfileForm';
import { isRecord } from '@corvanta/shared/src/utils/isRecord';

/** A profile as the coach found it, and as they want it. */
export interface ProfileDraft {
  base: ClientProfileForm;
  edited: ClientProfileForm;
}

const LISTS = ['fitnessGoals', 'injuries'] as const;

const isForm = (stored: unknown): stored is ClientProfileForm =>
  isRecord(stored) &&
  LISTS.every((name) => Array.isArray(stored[name])) &&
  isRecord(stored.dietary) &&
  ['favorDiets', 'avoidAllergens', 'avoidFoods'].every(
    (name) => isRecord(stored.dietary) && Array.isArray(stored.dietary[name]),
  ) &&
  isRecord(stored.intake);

export const readProfileDraft = (stored: unknown): ProfileDraft | null =>
  isRecord(stored) && isForm(stored.base) && isForm(stored.edited)
    ? { base: stored.base, edited: stored.edited }
    : null;
