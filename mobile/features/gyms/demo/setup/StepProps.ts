import type { GymSetupDraft } from './setupDraft';

export interface StepProps {
  draft: GymSetupDraft;
  onChange: (fields: Partial<GymSetupDraft>) => void;
}
