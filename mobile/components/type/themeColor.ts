import type { ThemeColors } from '../theme/themeTypes';

/** Finds a colour of the theme by its name. Returns any other colour unchanged. */
export const themeColor = (color: string, colors: ThemeColors): string =>
  isThemeColor(color, colors) ? colors[color] : color;

const isThemeColor = (color: string, colors: ThemeColors): color is keyof ThemeColors => color in colors;
