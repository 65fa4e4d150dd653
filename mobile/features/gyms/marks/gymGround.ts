import { mixHex } from '@corvanta/shared/src/utils/colour/mixHex';
import { luminance } from '@corvanta/shared/src/utils/colour/contrast';
import type { GymOrg } from '@corvanta/shared/src/gyms/GymOrg';

/** A gym's colour with some depth. It moves away from the texts that stand on it. */
export const gymGround = ({ brandAccent, brandOnAccent }: Pick<GymOrg, 'brandAccent' | 'brandOnAccent'>) => ({
  colors: [
    brandAccent,
    mixHex(brandAccent, luminance(brandOnAccent) > 0.5 ? '#000000' : '#ffffff', 0.22),
  ] as const,
  start: { x: 0.2, y: 0 },
  end: { x: 1, y: 1.2 },
});
