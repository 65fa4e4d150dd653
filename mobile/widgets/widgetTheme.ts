import { getThemeColors } from '#/components/theme/getThemeColors';

/** The theme that the person's app is drawn in. */
export interface WidgetTheme {
  effectiveTheme: 'light' | 'dark';
  /** Such as "gold". */
  colorTheme: string;
}

export const FALLBACK_WIDGET_THEME: WidgetTheme = { effectiveTheme: 'light', colorTheme: 'gold' };

export interface WidgetPalette {
  background: string;
  panel: string;
  /** What rings and bars lie on. */
  track: string;
  text: string;
  secondaryText: string;
  tertiaryText: string;
  accent: string;
  accentDark: string;
  /** Pills turn the widget's colours round. */
  chip: string;
  chipText: string;
  success: string;
  warning: string;
  danger: string;
  isLight: boolean;
}

export const FALLBACK_WIDGET_PALETTE: WidgetPalette = {
  background: '#FFFFFF',
  panel: '#F5F5F5',
  track: '#E0E0E0',
  text: '#1a1a1a',
  secondaryText: '#666666',
  tertiaryText: '#999999',
  accent: '#ffbf00',
  accentDark: '#d67b00',
  chip: '#1a1a1a',
  chipText: '#FFFFFF',
  success: '#4ac229',
  warning: '#F59E0B',
  danger: '#f52d2d',
  isLight: true,
};

export function buildWidgetPalette({ effectiveTheme, colorTheme }: WidgetTheme): WidgetPalette {
  const isLight = effectiveTheme === 'light';
  const colors = getThemeColors(isLight ? 'light' : 'dark', colorTheme);
  return {
    background: colors.card,
    panel: colors.surface,
    track: isLight ? colors.border : colors.surface,
    text: colors.text,
    secondaryText: isLight ? colors.textSecondary : '#CBD5E1',
    tertiaryText: colors.textTertiary,
    accent: colors.primary,
    accentDark: colors.primaryDark,
    chip: colors.text,
    chipText: colors.card,
    success: colors.success,
    warning: colors.warning,
    danger: colors.danger,
    isLight,
  };
}
