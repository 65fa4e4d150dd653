import type { ThemeColors } from '../theme/themeTypes';

/** A colour of the theme by its name; any other colour as it stands. */
export const themeColor = (color: string, colors: ThemeColors): string =>
  isThemeColor(color, colors) ? colors[color] : color;

const isThemeColor = (color: string, colors: ThemeColors): color is keyof ThemeColors => color in colors;
