/** The colour themes a person can choose, in the order in which they are shown. */
export interface ThemeDefinition {
  id: string;
  name: string;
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
  { id: 'gold', name: 'Gold' },
  { id: 'teal', name: 'Teal' },
  { id: 'blue', name: 'Blue' },
  { id: 'purple', name: 'Purple' },
  { id: 'coral', name: 'Coral' },
  { id: 'green', name: 'Green' },
  { id: 'pink', name: 'Pink' },
];

export const DECORATIVE_THEMES: readonly DecorativeThemeDefinition[] = [
  { id: 'synthwave', name: 'Synthwave', fontFamily: 'CV-Monoton', fontScale: 0.95 },
  { id: 'oldschool', name: 'Old School', fontFamily: 'CV-Graduate', fontScale: 0.95 },
  { id: 'ronin', name: 'Ronin', fontFamily: 'CV-Shojumaru', fontScale: 0.9 },
  { id: 'coquette', name: 'Coquette', fontFamily: 'CV-Parisienne', fontScale: 1.25, uppercase: false },
  { id: 'wildflower', name: 'Wildflower', fontFamily: 'CV-AmaticSC', fontScale: 1.4, uppercase: false },
  { id: 'concrete', name: 'Concrete', fontFamily: 'CV-Anton', fontScale: 1.05 },
  { id: 'apex', name: 'Apex', fontFamily: 'CV-Staatliches', fontScale: 1.15 },
  { id: 'titan', name: 'Titan', fontFamily: 'CV-BlackOpsOne', fontScale: 0.95 },
  { id: 'turbo', name: 'Turbo', fontFamily: 'CV-Bungee', fontScale: 0.9 },
  { id: 'velvet', name: 'Velvet', fontFamily: 'CV-Limelight', fontScale: 1, uppercase: false },
  { id: 'frontier', name: 'Frontier', fontFamily: 'CV-Rye', fontScale: 0.95, uppercase: false },
  { id: 'corsair', name: 'Corsair', fontFamily: 'CV-PirataOne', fontScale: 1.2, uppercase: false },
  { id: 'comic', name: 'Comic', fontFamily: 'CV-Bangers', fontScale: 1.15 },
  { id: 'bubble', name: 'Bubble', fontFamily: 'CV-DynaPuff', fontScale: 1, uppercase: false },
  { id: 'marker', name: 'Marker', fontFamily: 'CV-PermanentMarker', fontScale: 1, uppercase: false },
  { id: 'arcade', name: 'Arcade', fontFamily: 'CV-BungeeShade', fontScale: 0.95 },
  { id: 'canyon', name: 'Canyon', fontFamily: 'CV-RubikDirt', fontScale: 1, uppercase: false },
  { id: 'gallery', name: 'Gallery', fontFamily: 'CV-Syne', fontScale: 1, uppercase: false },
];

export const SECRET_THEMES: readonly SecretThemeDefinition[] = [
  {
    id: 'classified',
    name: 'Classified',
    fontFamily: 'CV-SpecialElite',
    fontScale: 1,
    uppercase: false,
    unlockedBy: 'secret',
  },
  {
    id: 'midnights',
    name: 'Midnights',
    fontFamily: 'CV-AbrilFatface',
    fontScale: 1,
    uppercase: false,
    unlockedBy: 'tesmara',
  },
  {
    id: 'lover',
    name: 'Lover',
    fontFamily: 'CV-Pacifico',
    fontScale: 0.95,
    uppercase: false,
    unlockedBy: 'tesmara',
  },
  { id: 'portal', name: 'Portal', fontFamily: 'CV-Creepster', fontScale: 1.15, unlockedBy: 'schwifty' },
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
