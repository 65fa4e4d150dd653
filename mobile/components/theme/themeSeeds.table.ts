/** What makes a theme itself. All other colours follow from these, so that text reads in every theme. */
export interface ThemeSeed {
  /** Fill of the primary button, and the source of every other accent. */
  accent: string;
  accent2: string;
  /** The accent as ink on light grounds, where darkening a bright one would muddy it. */
  lightInk?: string;
  /** What the light appearance's greys lean to. */
  lightTint: string;
  /** What the dark appearance's greys lean to. */
  darkTint: string;
  shape?: 'soft' | 'crisp' | 'round' | 'slanted';
  /** Always drawn dark, even if the person has chosen the light appearance. */
  darkOnly?: boolean;
}

export const THEME_SEEDS: Readonly<Record<string, ThemeSeed>> = {
  gold: {
    accent: '#e2a938',
    lightInk: '#bd7800',
    accent2: '#b4642d',
    lightTint: '#a08b62',
    darkTint: '#6d5c3c',
  },
  teal: { accent: '#0f766e', accent2: '#2f6fb2', lightTint: '#5f9c97', darkTint: '#2f5a58' },
  blue: { accent: '#2762e0', accent2: '#0e7c9c', lightTint: '#6b86bd', darkTint: '#384c7a' },
  purple: { accent: '#7641d8', accent2: '#c0408f', lightTint: '#8d79bd', darkTint: '#4b3d73' },
  coral: { accent: '#cb4630', accent2: '#b97414', lightTint: '#bd8477', darkTint: '#6e4238' },
  green: { accent: '#1d7d43', accent2: '#6b7c1a', lightTint: '#719c80', darkTint: '#33573f' },
  pink: { accent: '#c9336b', accent2: '#7b4fd0', lightTint: '#bd7d96', darkTint: '#6b394e' },

  synthwave: {
    accent: '#c92592',
    accent2: '#22b8d6',
    lightTint: '#b06ad0',
    darkTint: '#302048',
    shape: 'slanted',
  },
  oldschool: {
    accent: '#2f6b4a',
    accent2: '#b5522e',
    lightTint: '#9c9468',
    darkTint: '#35433b',
    shape: 'crisp',
  },
  ronin: { accent: '#b8292b', accent2: '#8a6a3a', lightTint: '#b09a7c', darkTint: '#4a2f2c', shape: 'crisp' },
  coquette: {
    accent: '#c2477c',
    accent2: '#a0526a',
    lightTint: '#e08fb0',
    darkTint: '#5c3346',
    shape: 'round',
  },
  wildflower: {
    accent: '#6a7d2c',
    accent2: '#b2507a',
    lightTint: '#b0a860',
    darkTint: '#3f4a2c',
    shape: 'soft',
  },
  concrete: {
    accent: '#3a3f47',
    accent2: '#c24a1c',
    lightTint: '#8b8d90',
    darkTint: '#4a4d52',
    shape: 'crisp',
  },
  apex: {
    accent: '#d1301f',
    accent2: '#2f6fb2',
    lightTint: '#8f959e',
    darkTint: '#3c4450',
    shape: 'slanted',
  },
  titan: {
    accent: '#5f8fb8',
    accent2: '#c48a3a',
    lightTint: '#7f8fa0',
    darkTint: '#3a4a5c',
    shape: 'crisp',
    darkOnly: true,
  },
  turbo: {
    accent: '#a6d22a',
    accent2: '#2f9c8c',
    lightTint: '#9cb05a',
    darkTint: '#34421c',
    shape: 'slanted',
  },
  velvet: { accent: '#9a2b4b', accent2: '#a8782c', lightTint: '#b0808c', darkTint: '#673444', shape: 'soft' },
  frontier: {
    accent: '#9a5a24',
    accent2: '#3f7078',
    lightTint: '#c09a6c',
    darkTint: '#553c28',
    shape: 'crisp',
  },
  corsair: {
    accent: '#1f5f7a',
    accent2: '#b0832c',
    lightTint: '#7ba0ac',
    darkTint: '#27434f',
    shape: 'crisp',
  },
  comic: { accent: '#f2c61f', accent2: '#2f6fd0', lightTint: '#d0b860', darkTint: '#3a3f62', shape: 'soft' },
  bubble: {
    accent: '#2f7fd0',
    accent2: '#d0509c',
    lightTint: '#8fb8e0',
    darkTint: '#34506e',
    shape: 'round',
  },
  marker: { accent: '#d8472b', accent2: '#2f8f7c', lightTint: '#a8a49c', darkTint: '#45413c', shape: 'soft' },
  arcade: {
    accent: '#6a3fd8',
    accent2: '#e0603c',
    lightTint: '#9888c8',
    darkTint: '#352c5c',
    shape: 'crisp',
  },
  canyon: { accent: '#b4532c', accent2: '#5a7f8c', lightTint: '#cc9c80', darkTint: '#5c3a2c', shape: 'soft' },
  gallery: {
    accent: '#1f1f24',
    accent2: '#2f5fd0',
    lightTint: '#a09c98',
    darkTint: '#3c3c44',
    shape: 'crisp',
  },

  classified: {
    accent: '#a02c2c',
    accent2: '#5c5f4c',
    lightTint: '#b8a888',
    darkTint: '#46412f',
    shape: 'crisp',
  },
  midnights: {
    accent: '#4a5fb8',
    accent2: '#a07cc0',
    lightTint: '#8c98c0',
    darkTint: '#262f5c',
    shape: 'soft',
  },
  lover: { accent: '#d0508c', accent2: '#5f9cd0', lightTint: '#e8a0c4', darkTint: '#5c3a5a', shape: 'round' },
  portal: { accent: '#5fd038', accent2: '#22a8b8', lightTint: '#84c08c', darkTint: '#244b2c', shape: 'soft' },
};
