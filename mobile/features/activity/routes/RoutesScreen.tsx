import { StyleSheet, View } from 'react-native';
import { ScreenHeader } from '#/components/header/ScreenHeader';
import { NoTabBarContext } from '#/components/tab-bar/useTabBarClearance';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { useLocalization } from '#/lib/localization/useLocalization';
import { ActivityRoutes } from './ActivityRoutes';

export function RoutesScreen() {
  const { t } = useLocalization();
  const { background } = useThemeColors();
  return (
    <View style={[styles.screen, { backgroundColor: background }]}>
      <ScreenHeader title={t('Routes')} />
      <NoTabBarContext value={true}>
        <ActivityRoutes />
      </NoTabBarContext>
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1 } });
