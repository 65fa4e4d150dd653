import { useLocalization } from '#/lib/localization/useLocalization';
import { IconHitboxButton } from '../press/IconHitboxButton';
import { Icon } from '../type/Icon';
import { useMobileTheme } from '../theme/useMobileTheme';

/** Switches between the light and the dark appearance. */
export function ThemeModeButton() {
  const { t } = useLocalization();
  const { isDark, setThemeMode } = useMobileTheme();
  return (
    <IconHitboxButton
      accessibilityLabel={isDark ? t('Use the light appearance') : t('Use the dark appearance')}
      onPress={() => setThemeMode(isDark ? 'light' : 'dark')}
      style={{ width: 44, height: 44 }}
    >
      <Icon name={isDark ? 'sunny-outline' : 'moon-outline'} />
    </IconHitboxButton>
  );
}
