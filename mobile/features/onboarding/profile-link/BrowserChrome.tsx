import { View } from 'react-native';
import { PressTarget } from '#/components/press/PressTarget';
import type { ThemeColors } from '#/components/theme/themeTypes';
import { useLocalization } from '#/lib/localization/useLocalization';
import { drawingOf } from '#/platform/accessibility/drawingOf';
import { MacChrome } from './chrome/MacChrome';
import { ModernChrome } from './chrome/ModernChrome';
import { Win95Chrome } from './chrome/Win95Chrome';
import { WinXpChrome } from './chrome/WinXpChrome';

export const BROWSER_SKINS = ['modern', 'macos', 'winxp', 'win95'] as const;
export type BrowserSkin = (typeof BROWSER_SKINS)[number];

interface BrowserChromeProps {
  skin: BrowserSkin;
  host: string;
  handle: string;
  colors: ThemeColors;
  isDark: boolean;
  /** Without it the window is a picture. */
  onPress?: (() => void) | undefined;
  onGo?: (() => void) | undefined;
  onMinimize?: (() => void) | undefined;
}

/** The address of somebody's profile, in a browser's window of some age. */
export function BrowserChrome({ onPress, ...props }: BrowserChromeProps) {
  const { t } = useLocalization();
  const label = t('Your profile link: {link}', { link: `${props.host}/@${props.handle}` });
  const window = <Skin {...props} />;
  if (!onPress) {
    return <View {...drawingOf(label)}>{window}</View>;
  }
  return (
    <PressTarget
      // A button may hold none.
      accessibilityRole={props.onMinimize || props.onGo ? 'link' : 'button'}
      accessibilityLabel={label}
      accessibilityHint={t('Changes the browser style')}
      haptic="selection"
      onPress={onPress}
    >
      {window}
    </PressTarget>
  );
}

function Skin({ skin, colors, isDark, onGo, ...link }: Omit<BrowserChromeProps, 'onPress'>) {
  switch (skin) {
    case 'modern':
      return <ModernChrome colors={colors} isDark={isDark} {...link} />;
    case 'macos':
      return <MacChrome {...link} />;
    case 'winxp':
      return <WinXpChrome onGo={onGo} {...link} />;
    case 'win95':
      return <Win95Chrome {...link} />;
  }
}
