import { useEffect } from 'react';
import { ThemeModeButton } from './ThemeModeButton';
import { useThemeColors } from '../theme/useMobileTheme';
import { Text } from '../type/Text';

/** Counts how often a component that reads the theme is drawn while the theme changes. */
export function ThemeDraws() {
  const { text } = useThemeColors();
  useEffect(() => {
    document.body.dataset['draws'] = String(Number(document.body.dataset['draws'] ?? 0) + 1);
  });
  return (
    <>
      <ThemeModeButton />
      <Text color={text}>Drawn in the theme’s colours</Text>
    </>
  );
}
