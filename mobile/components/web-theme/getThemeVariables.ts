import type { ThemeColors } from '../theme/themeTypes';

const FIELDS = [
  'primary',
  'primaryButton',
  'onPrimaryButton',
  'primaryDark',
  'primaryLight',
  'secondary',
  'primaryText',
  'secondaryText',
  'onSecondary',
  'background',
  'card',
  'surface',
  'text',
  'textSecondary',
  'textTertiary',
  'textInverse',
  'error',
  'errorLight',
  'success',
  'successLight',
  'warning',
  'warningLight',
  'info',
  'infoLight',
  'border',
  'borderLight',
  'skeleton',
  'divider',
  'overlay',
] as const satisfies readonly (keyof ThemeColors)[];

/** The theme's colours as the variables of a class-based styling layer: "--color-primary-button". */
export const getThemeVariables = (colors: ThemeColors): Record<string, string> =>
  Object.fromEntries(FIELDS.map((field) => [`--color-${toHyphenated(field)}`, colors[field]]));

const toHyphenated = (name: string) => name.replace(/[A-Z]/g, (letter) => `-${letter.toLowerCase()}`);
