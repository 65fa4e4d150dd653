import type { GymOrg } from '@corvanta/shared/src/gyms/GymOrg';

/** What a gym's mark is drawn from. */
export interface GymLook {
  accent: string;
  onAccent: string;
  monogram: string;
  markUrl?: string | null | undefined;
}

export const gymLook = ({ brandAccent, brandOnAccent, monogram, markUrl }: GymOrg): GymLook => ({
  accent: brandAccent,
  onAccent: brandOnAccent,
  monogram,
  markUrl,
});
