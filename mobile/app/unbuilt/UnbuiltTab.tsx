import type { ReactNode } from 'react';
import { useSharedValue } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { tabBarTint } from '#/components/tab-bar/tabBarTint';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { useLocalization } from '#/lib/localization/useLocalization';
import { FloatingChrome } from '#/shell/chrome/FloatingChrome';
import { MAIN_DESTINATIONS, type MainDestinationKey } from '#/shell/navigation/mainDestinations';
import { MainDestinationIcon } from '../tabs/MainDestinationIcon';
import { Unbuilt } from '#/shell/chrome/Unbuilt';

/** A main tab whose screen is still to come. */
export function UnbuiltTab({ tab, children }: { tab: MainDestinationKey; children?: ReactNode }) {
  const { t } = useLocalization();
  const colors = useThemeColors();
  const { top } = useSafeAreaInsets();
  const scrollY = useSharedValue(0);
  const destination = MAIN_DESTINATIONS.find(({ key }) => key === tab);
  if (!destination) return null;
  return (
    <FloatingChrome title={t(destination.label)} topInset={top} scrollY={scrollY}>
      <Unbuilt
        line={destination.description}
        accent={colors.primary}
        icon={
          <MainDestinationIcon
            item={destination}
            size={44}
            color={tabBarTint(colors.primary, colors)}
            filled
          />
        }
      >
        {children}
      </Unbuilt>
    </FloatingChrome>
  );
}
