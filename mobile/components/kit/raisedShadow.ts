import { colorWithOpacity } from '@corvanta/shared/src/utils/colour/colorWithOpacity';

/** The soft shadow of what floats above the page. */
export const raisedShadow = (shadow: string, isDark: boolean) => ({
  boxShadow: `0 1px 2px ${colorWithOpacity(shadow, isDark ? 0.3 : 0.05)}, 0 8px 24px ${colorWithOpacity(shadow, isDark ? 0.35 : 0.08)}`,
});
