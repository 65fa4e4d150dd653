import { phrase, type Phrase } from '@corvanta/shared/src/localization/phrase';
/** The colour themes a person can choose, in the order in which they are shown. */
export interface ThemeDefinition {
  id: string;
  name: Phrase;
}

export interface DecorativeThemeDefinition extends ThemeDefinition {
  fontFamily: string;
  /** Multiplies text sizes: display fonts run smaller or larger than the app's own. */
  fontScale: number;
  /** Only an explicit false keeps the letters' own case. */
  uppercase?: boolean;
}

export interface SecretThemeDefinition extends DecorativeThemeDefinition {
  /** The hidden mode that reveals the theme. */
  unlockedBy: 'secret' | 'tesmara' | 'schwifty';
}

export const DEFAULT_COLOR_THEME = 'gold';

/** The server knows exactly these ids: any other stays on the device. */
export const COLOR_THEMES: readonly ThemeDefinition[] = [
  { id: 'gold', name: phrase('Gold') },
  { id: 'teal', name: phrase('Teal') },
  { id: 'blue', name: phrase('Blue') },
  { id: 'purple', name: phrase('Purple') },
  { id: 'coral', name: phrase('Coral') },
  { id: 'green', name: phrase('Green') },
  { id: 'pink', name: phrase('Pink') },
];

export const DECORATIVE_THEMES: readonly DecorativeThemeDefinition[] = [
  { id: 'synthwave', name: phrase('Synthwave'), fontFamily: 'CV-Monoton', fontScale: 0.95 },
  { id: 'oldschool', name: phrase('Old School'), fontFamily: 'CV-Graduate', fontScale: 0.95 },
  { id: 'ronin', name: phrase('Ronin'), fontFamily: 'CV-Shojumaru', fontScale: 0.9 },
  {
    id: 'coquette',
    name: phrase('Coquette'),
    fontFamily: 'CV-Parisienne',
    fontScale: 1.25,
    uppercase: false,
  },
  {
    id: 'wildflower',
    name: phrase('Wildflower'),
    fontFamily: 'CV-AmaticSC',
    fontScale: 1.4,
    uppercase: false,
  },
  { id: 'concrete', name: phrase('Concrete'), fontFamily: 'CV-Anton', fontScale: 1.05 },
  { id: 'apex', name: phrase('Apex'), fontFamily: 'CV-Staatliches', fontScale: 1.15 },
  { id: 'titan', name: phrase('Titan'), fontFamily: 'CV-BlackOpsOne', fontScale: 0.95 },
  { id: 'turbo', name: phrase('Turbo'), fontFamily: 'CV-Bungee', fontScale: 0.9 },
  { id: 'velvet', name: phrase('Velvet'), fontFamily: 'CV-Limelight', fontScale: 1, uppercase: false },
  { id: 'frontier', name: phrase('Frontier'), fontFamily: 'CV-Rye', fontScale: 0.95, uppercase: false },
  { id: 'corsair', name: phrase('Corsair'), fontFamily: 'CV-PirataOne', fontScale: 1.2, uppercase: false },
  { id: 'comic', name: phrase('Comic'), fontFamily: 'CV-Bangers', fontScale: 1.15 },
  { id: 'bubble', name: phrase('Bubble'), fontFamily: 'CV-DynaPuff', fontScale: 1, uppercase: false },
  { id: 'marker', name: phrase('Marker'), fontFamily: 'CV-PermanentMarker', fontScale: 1, uppercase: false },
  { id: 'arcade', name: phrase('Arcade'), fontFamily: 'CV-BungeeShade', fontScale: 0.95 },
  { id: 'canyon', name: phrase('Canyon'), fontFamily: 'CV-RubikDirt', fontScale: 1, uppercase: false },
  { id: 'gallery', name: phrase('Gallery'), fontFamily: 'CV-Syne', fontScale: 1, uppercase: false },
];

export const SECRET_THEMES: readonly SecretThemeDefinition[] = [
  {
    id: 'classified',
    name: phrase('Classified'),
    fontFamily: 'CV-SpecialElite',
    fontScale: 1,
    uppercase: false,
    unlockedBy: 'secret',
  },
  {
    id: 'midnights',
    name: phrase('Midnights'),
    fontFamily: 'CV-AbrilFatface',
    fontScale: 1,
    uppercase: false,
    unlockedBy: 'tesmara',
  },
  {
    id: 'lover',
    name: phrase('Lover'),
    fontFamily: 'CV-Pacifico',
    fontScale: 0.95,
    uppercase: false,
    unlockedBy: 'tesmara',
  },
  {
    id: 'portal',
    name: phrase('Portal'),
    fontFamily: 'CV-Creepster',
    fontScale: 1.15,
    unlockedBy: 'schwifty',
  },
];

/** The definition of a theme with a display font, or nothing for a basic or unknown one. */
export function findDecoratedTheme(id: string): DecorativeThemeDefinition | undefined {
  return SECRET_THEMES.find((theme) => theme.id === id) ?? DECORATIVE_THEMES.find((theme) => theme.id === id);
}

/** Whether an id from outside names a theme that anyone may choose. Hidden themes are not among them. */
export function isValidColorTheme(id: string): boolean {
  return [...COLOR_THEMES, ...DECORATIVE_THEMES].some((theme) => theme.id === id);
}

/** Whether this version can draw the theme, hidden ones included. */
export function isKnownColorTheme(id: string): boolean {
  return isValidColorTheme(id) || SECRET_THEMES.some((theme) => theme.id === id);
}
