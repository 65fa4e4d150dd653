/** The colours of a comparison card, from its top to its foot. White is read on all of them. */
export interface CompletionTheme {
  ground: readonly [string, string];
  /** The light that the card throws on the screen behind it. */
  glow: string;
}

const THEMES: readonly [CompletionTheme, ...CompletionTheme[]] = [
  // moon mission
  { ground: ['#4a6bd0', '#1f2b66'], glow: '#4a6bd0' },
  // desert survey
  { ground: ['#c9663a', '#7a2e22'], glow: '#d9773f' },
  // disco floor
  { ground: ['#9a4fd0', '#47207f'], glow: '#a55ce0' },
  // energy can
  { ground: ['#1f9a70', '#0b5046'], glow: '#2bb585' },
  // night garage
  { ground: ['#47566b', '#1a2230'], glow: '#64789a' },
  // coral reef
  { ground: ['#c84a6d', '#6d1f47'], glow: '#e0638a' },
];

export const getCompletionTheme = (themeIndex: number): CompletionTheme =>
  THEMES[themeIndex % THEMES.length] ?? THEMES[0];
