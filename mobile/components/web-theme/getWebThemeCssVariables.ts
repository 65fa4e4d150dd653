import { hexToHslTriplet } from '@corvanta/shared/src/colour/hexToHslTriplet';
import { mixHex } from '@corvanta/shared/src/colour/mixHex';
import { getThemeColors } from '../theme/getThemeColors';
import type { ThemeAppearance, ThemeColors } from '../theme/themeTypes';

const SOURCES = {
  '--background': 'background',
  '--foreground': 'text',
  '--card': 'card',
  '--card-foreground': 'text',
  '--popover': 'card',
  '--popover-foreground': 'text',
  '--primary': 'primaryButton',
  '--primary-disabled': 'muted',
  '--primary-foreground': 'onPrimaryButton',
  '--theme-primary-button': 'primaryButton',
  '--theme-on-primary-button': 'onPrimaryButton',
  '--secondary': 'surface',
  '--secondary-hover': 'muted',
  '--secondary-foreground': 'secondaryText',
  '--accent': 'surface',
  '--accent-foreground': 'secondaryText',
  '--theme-primary-text': 'primaryText',
  '--theme-secondary': 'secondary',
  '--theme-secondary-text': 'secondaryText',
  '--theme-on-secondary': 'onSecondary',
  '--muted': 'surface',
  '--muted-foreground': 'textSecondary',
  '--border': 'border',
  '--input': 'border',
  '--ring': 'secondaryText',
  '--destructive': 'error',
  '--destructive-foreground': 'onError',
  '--danger': 'danger',
  '--success': 'success',
  '--warning': 'warning',
  '--info': 'info',
  '--web-background': 'background',
  '--web-foreground': 'text',
  '--web-secondary': 'surface',
} as const satisfies Record<string, keyof ThemeColors>;

/** The variables with which web pages are drawn in a theme, each a hue, a saturation and a lightness. */
export function getWebThemeCssVariables(colorTheme: string, mode: ThemeAppearance): Record<string, string> {
  const colors = getThemeColors(mode, colorTheme);
  const hover = hexToHslTriplet(hoverColor(colors));
  const variables = Object.entries(SOURCES).map(([name, field]) => [name, hexToHslTriplet(colors[field])]);
  return {
    ...Object.fromEntries(variables),
    '--primary-hover': hover,
    '--theme-primary-button-hover': hover,
  };
}

/** A button under the pointer moves away from its ink. */
const hoverColor = ({ primaryButton, onPrimaryButton }: ThemeColors) =>
  mixHex(primaryButton, onPrimaryButton === '#ffffff' ? '#000000' : '#ffffff', 0.08);
