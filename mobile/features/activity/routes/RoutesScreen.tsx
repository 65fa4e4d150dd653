import { ThemedBackground } from '#/components/background/ThemedBackground';
import { ScreenHeader } from '#/components/header/ScreenHeader';
import { NoTabBarContext } from '#/components/tab-bar/useTabBarClearance';
import { useLocalization } from '#/lib/localization/useLocalization';
import { ActivityRoutes } from './ActivityRoutes';

export function RoutesScreen() {
  const { t } = useLocalization();
  return (
    <ThemedBackground>
      <ScreenHeader title={t('Routes')} />
      <NoTabBarContext value={true}>
        <ActivityRoutes />
      </NoTabBarContext>
    </ThemedBackground>
  );
}
