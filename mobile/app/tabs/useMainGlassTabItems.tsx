import { useMemo } from 'react';
import type { GlassTabItem } from '#/components/tab-bar/glassTabItem';
import { useLocalization } from '#/lib/localization/useLocalization';
import { MAIN_DESTINATIONS } from '#/shell/navigation/mainDestinations';
import { ProfileTabIcon } from '#/shell/ProfileTabIcon';
import type { MainTabLook } from './mainTabLook';
import { MainDestinationIcon } from './MainDestinationIcon';

/** The main tabs as the glass bar takes them. */
export function useMainGlassTabItems({ workoutInProgress, profileIcon }: MainTabLook): GlassTabItem[] {
  const { t } = useLocalization();
  return useMemo(
    () =>
      MAIN_DESTINATIONS.map((item) => {
        const live = item.key === 'WorkoutTab' && workoutInProgress;
        return {
          key: item.key,
          label: t(item.label),
          accessibilityLabel: live ? t('Train, workout in progress') : t(item.label),
          testID: `tab-${item.label.source.toLowerCase()}`,
          live,
          renderIcon: (look) =>
            item.key === 'ProfileTab' ? (
              (profileIcon ?? <ProfileTabIcon {...look} />)
            ) : (
              <MainDestinationIcon item={item} color={look.color} filled={look.focused} />
            ),
        };
      }),
    [profileIcon, t, workoutInProgress],
  );
}
