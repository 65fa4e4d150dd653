import type { ReactElement } from 'react';
import type { MainDestination } from '#/shell/navigation/mainDestinations';

export interface MainTabLook {
  workoutInProgress: boolean;
  /** Drawn in the place of the person's picture. */
  profileIcon?: ReactElement | undefined;
}

export interface MainTabBarViewProps extends MainTabLook {
  activeKey: string;
  /** Without it the bar is only a picture. */
  onSelect?: ((destination: MainDestination) => void) | undefined;
}
