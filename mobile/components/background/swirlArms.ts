export interface Portal {
  x: number;
  y: number;
  radius: number;
}

/** The portal stands high on the screen, behind what headers leave free. */
export const portalIn = (width: number, height: number): Portal => ({
  x: width * 0.5,
  y: height * 0.34,
  radius: Math.min(width, 560) * 0.62,
});

const ARMS = 5;
const STEPS = 72;
const TURNS = 0.85;

/** The arms of the swirl as paths, winding outwards around the given point. */
export function swirlArms({ x, y, radius }: Portal): string[] {
  return Array.from({ length: ARMS }, (_, arm) => {
    const points = Array.from({ length: STEPS }, (_item, step) => {
      const share = step / (STEPS - 1);
      const angle = 2 * Math.PI * (arm / ARMS + share * TURNS);
      const distance = radius * (0.12 + 0.88 * share ** 1.4);
      return `${(x + Math.cos(angle) * distance).toFixed(1)} ${(y + Math.sin(angle) * distance).toFixed(1)}`;
    });
    return `M${points.join('L')}`;
  });
}

/** Points scattered evenly and always alike: each next one is a golden angle further and a little further out. */
export function scatterStars({ x, y, radius }: Portal, count: number) {
  return Array.from({ length: count }, (_, index) => {
    const angle = index * 2.39996;
    const distance = radius * (0.35 + 1.15 * Math.sqrt((index + 1) / count));
    return {
      x: x + Math.cos(angle) * distance,
      y: y + Math.sin(angle) * distance,
      size: 0.8 + (index % 3) * 0.5,
    };
  });
}
