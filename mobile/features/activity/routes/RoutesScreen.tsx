import { StyleSheet, View } from 'react-native';
import { ScreenHeader } from '#/components/header/ScreenHeader';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { useLocalization } from '#/lib/localization/useLocalization';
import { ActivityRoutes } from './ActivityRoutes';

export function RoutesScreen() {
  const { t } = useLocalization();
  const { background } = useThemeColors();
  return (
    <View style={[styles.screen, { backgroundColor: background }]}>
      <ScreenHeader title={t('Routes')} />
      <ActivityRoutes />
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1 } });
