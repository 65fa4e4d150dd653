import { contrastRatio } from '@corvanta/shared/src/utils/colour/contrast';
import type { GymOrg } from '@corvanta/shared/src/gyms/GymOrg';
import { useThemeColors } from '#/components/theme/useMobileTheme';

const LEAST_CONTRAST = 1.35;

/** A gym's colours for what is small. A colour that would be lost on the cards changes places with that of its texts. */
export function useGymColors({ brandAccent, brandOnAccent }: Pick<GymOrg, 'brandAccent' | 'brandOnAccent'>) {
  const { card } = useThemeColors();
  return contrastRatio(brandAccent, card) < LEAST_CONTRAST
    ? { fill: brandOnAccent, ink: brandAccent }
    : { fill: brandAccent, ink: brandOnAccent };
}
