/** What people dance. They are stored as they stand, beside styles that people name themselves. */
export const DANCE_STYLE_PRESETS: readonly string[] = [
  'Dance Fitness',
  'Zumba',
  'Hip Hop',
  'Breaking',
  'Dancehall',
  'Afro / Afrobeats',
  'K-Pop',
  'Contemporary',
  'Jazz',
  'Ballet',
  'Latin',
  'Salsa',
  'Bachata',
  'Freestyle',
];

export const DEFAULT_DANCE_STYLE = 'Dance Fitness';

const LONGEST = 40;

export const normaliseDanceStyle = (text: string) => text.trim().replaceAll(/\s+/g, ' ').slice(0, LONGEST);

export const formatDanceStyles = (styles: readonly string[], fallback = 'Dance') =>
  styles.join(' · ') || fallback;
