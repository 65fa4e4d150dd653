interface SkyTheme {
  /** From the top to the ground. */
  sky: readonly [string, string, string];
  ground: string;
}

/** The sky goes through them as the bird flies on, and begins anew. The words on it are white. */
export const SKY_THEMES: readonly SkyTheme[] = [
  { sky: ['#1F5FBF', '#4C9BE8', '#BFE6FF'], ground: '#3C8C4A' },
  { sky: ['#5B2A86', '#E0567A', '#FFC371'], ground: '#7A4B3A' },
  { sky: ['#0B1033', '#27306B', '#5C6BC0'], ground: '#1E3A46' },
  { sky: ['#0F5E63', '#2FA89B', '#C9F2C7'], ground: '#4E7F3A' },
];

/** How many pipes lie under one sky. */
export const PIPES_PER_SKY = 8;
