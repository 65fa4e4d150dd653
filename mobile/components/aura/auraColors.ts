import { mixHex } from '@corvanta/shared/src/utils/colour/mixHex';

/** The last colour is the first one, so that a gradient that turns or repeats meets itself without a seam. */
export const VAVI_COLORS = ['#FFD60A', '#FF6FD8', '#8B5CF6', '#22D3EE', '#FFD60A'] as const;
export const VAVI_ICON_COLOR = VAVI_COLORS[0];

/** Every motion of the aura takes so long, in milliseconds. */
export const CYCLE_MS = 2600;

/** The aura's colour at a share of its way around. */
export function auraColorAt(share: number): string {
  const place = (share - Math.floor(share)) * (VAVI_COLORS.length - 1);
  const index = Math.floor(place);
  return mixHex(
    VAVI_COLORS[index] ?? VAVI_ICON_COLOR,
    VAVI_COLORS[index + 1] ?? VAVI_ICON_COLOR,
    place - index,
  );
}
