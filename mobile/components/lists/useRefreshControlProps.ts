import { useThemeColors } from '../theme/useMobileTheme';

/** The colours of a pull-to-refresh control. */
export function useRefreshControlProps() {
  const { primary } = useThemeColors();
  return { tintColor: primary, colors: [primary] };
}
