import type { UserInfo } from '@corvanta/shared/src/account/UserInfo';
import { COLOR_THEMES } from './themeCatalogue';
import type { ThemePreferences } from './themeTypes';

type ServerTheme = Pick<UserInfo, 'colorTheme' | 'themeMode' | 'darkTheme'>;

const isServerColorTheme = (id: string): id is NonNullable<ServerTheme['colorTheme']> =>
  COLOR_THEMES.some((theme) => theme.id === id);

/** What the server may be told. It knows the basic themes only: a decorative one stays on this device. */
export const toServerTheme = ({ colorTheme, themeMode, darkTheme }: ThemePreferences): ServerTheme => ({
  themeMode,
  darkTheme,
  ...(isServerColorTheme(colorTheme) && { colorTheme }),
});

/** The choices after the server has sent the person's record. A choice that it has not heard of yet stays. */
export function takeServerTheme(current: ThemePreferences, server: ServerTheme): ThemePreferences {
  if (current.isUnsent) return current;
  return {
    ...current,
    themeMode: server.themeMode ?? current.themeMode,
    darkTheme: server.darkTheme ?? current.darkTheme,
    colorTheme: (isServerColorTheme(current.colorTheme) && server.colorTheme) || current.colorTheme,
  };
}
