const MOST = 13;

/** How far a tile of an arch is raised. */
export const arcLift = (index: number, count: number) =>
  Math.round(Math.sin(((index + 1) / (count + 1)) * Math.PI) * MOST);
