/** One theme in one appearance. Every colour is `#` and six lower-case digits; add opacity with `colorWithOpacity`. */
export interface ThemeColors {
  /** The accent of icons and lines: active tabs, progress, spinners. Text takes `primaryText`. */
  primary: string;
  /** What is filled with the accent: the next step, the chosen one. */
  primaryButton: string;
  onPrimaryButton: string;
  primaryDark: string;
  primaryLight: string;
  /** The second accent: backdrop dots, glows, gradients. */
  secondary: string;
  /** The accent, as text that reads on the background, cards and surfaces. */
  primaryText: string;
  /** The second accent as readable text; also selection rings and selected outlines. */
  secondaryText: string;
  onSecondary: string;
  background: string;
  card: string;
  /** Inputs, chips and unselected controls. */
  surface: string;
  text: string;
  textSecondary: string;
  /** Hints, placeholders, disabled text and idle icons. */
  textTertiary: string;
  /** Text on inverted fills. On the accent it is `onPrimaryButton`. */
  textInverse: string;
  /** Text and strokes over photographs and coloured headers. */
  textOnImage: string;
  error: string;
  errorLight: string;
  onError: string;
  success: string;
  successLight: string;
  warning: string;
  warningLight: string;
  info: string;
  infoLight: string;
  /** Destructive actions and bad values. */
  danger: string;
  /** Disabled primary fills. */
  muted: string;
  /** Outlines of controls. */
  border: string;
  /** Hairlines and card borders. */
  borderLight: string;
  skeleton: string;
  divider: string;
  /** The scrim's colour, opaque. */
  overlay: string;
  /** The shadows' colour, opaque. */
  shadow: string;
}

export type ThemeAppearance = 'light' | 'dark';

export interface ThemeRadii {
  /** Badges and indicator bars. */
  sm: number;
  /** Tiles, buttons and segmented options. */
  md: number;
  /** Cards. */
  lg: number;
  /** Large cards and dialogs. */
  xl: number;
  /** The largest panels. */
  '2xl': number;
  /** Round pills. */
  full: number;
}

export interface ThemePill {
  variant: 'rounded' | 'trapezoid';
  radius: number;
  /** The outline's slant, as a transform takes it: "-10deg". */
  skewX: string;
  /** The counter-slant that keeps the content upright. */
  contentSkewX: string;
}

export interface ThemeShape {
  radii: ThemeRadii;
  pill: ThemePill;
}

/** A font variant for small labels and buttons, where the display font would be hard to read. */
export interface CompactThemeFont {
  fontFamily: string;
  scale: number;
  letterSpacing: number;
}

export interface ThemeFont {
  fontFamily: string;
  scale: number;
  uppercase: boolean;
  compact: CompactThemeFont;
  /** A fixed size for tab labels. */
  navigationSize?: number;
}

export interface ThemeBackgroundTexture {
  variant: 'dots' | 'portal';
  dotColor: string;
  dotOpacity: number;
  /** The side of a pattern cell; one dot stands in the middle of each. */
  spacing: number;
  radius: number;
  swirl?: {
    ringColor: string;
    ringOpacity: number;
    glowColor: string;
    starColors: readonly string[];
    nebulaColor: string;
  };
}

export interface ThemeBorderLine {
  color: string;
  /** A brighter top edge. */
  topColor: string;
  width: number;
}

export interface ThemeBorderStyle {
  card: ThemeBorderLine;
  outline: ThemeBorderLine;
  focus: string;
  glow?: { shadowColor: string; shadowOpacity: number; shadowRadius: number };
  heroGradient: readonly [string, string, string];
  chromeBorder?: string;
  seriesCycle: readonly string[];
  states: { pressedDriftMix: number };
  unstable: { seriesMix: number };
}

export interface ThemeChrome {
  spinner: { variant: 'portal'; ringColor: string; accentColor: string };
  dimensionStamp: { color: string; opacity: number; codes: readonly string[] };
  instability: { meanIntervalSec: number; durationMs: number };
}

export type ThemeMode = 'light' | 'dark' | 'system';
export type DarkVariant = 'dark' | 'oled';

/** What a person chose in the appearance settings. */
export interface ThemePreferences {
  colorTheme: string;
  themeMode: ThemeMode;
  darkTheme: DarkVariant;
}

export interface MobileTheme {
  colors: ThemeColors;
  /** The appearance after the person's choice and any dark lock. */
  effectiveTheme: ThemeAppearance;
  isDark: boolean;
  colorTheme: string;
  /** Absent for a basic theme, and until the fonts are loaded. */
  themeFont?: ThemeFont;
  themeShape: ThemeShape;
  themeBorder: ThemeBorderStyle | null;
  themeChrome: ThemeChrome | null;
  backgroundTexture: ThemeBackgroundTexture | null;
  /** Forces the dark appearance until the returned function is called. */
  lockDarkTheme: () => () => void;
  setColorTheme: (colorTheme: string) => void;
  themeMode: ThemeMode;
  setThemeMode: (mode: ThemeMode) => void;
  darkTheme: DarkVariant;
  setDarkTheme: (variant: DarkVariant) => void;
  decorativeFontsReady: boolean;
  loadDecorativeFonts: () => Promise<void>;
}
