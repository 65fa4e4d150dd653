import type { UserInfo } from '@corvanta/shared/src/account/UserInfo';
import { COLOR_THEMES } from './themeCatalogue';
import type { ThemePreferences } from './themeTypes';

type ServerTheme = Pick<UserInfo, 'colorTheme' | 'themeMode' | 'darkTheme'>;

const isServerColorTheme = (id: string): id is NonNullable<ServerTheme['colorTheme']> =>
  COLOR_THEMES.some((theme) => theme.id === id);

/** What the server may be told. It knows the basic themes only: a decorative one stays on this device. */
export const toServerTheme = ({ colorTheme, ...others }: Partial<ThemePreferences>): ServerTheme => ({
  ...others,
  ...(colorTheme && isServerColorTheme(colorTheme) && { colorTheme }),
});

/** The choices after the server has sent the person's record. */
export function takeServerTheme(current: ThemePreferences, server: ServerTheme): ThemePreferences {
  return {
    ...current,
    themeMode: server.themeMode ?? current.themeMode,
    darkTheme: server.darkTheme ?? current.darkTheme,
    colorTheme: (isServerColorTheme(current.colorTheme) && server.colorTheme) || current.colorTheme,
  };
}
