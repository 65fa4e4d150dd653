import { createExternalStore } from '#/lib/stores/createExternalStore';
import type { IconName } from '../type/Icon';

export interface WayBack {
  icon: IconName;
  text: string;
  accessibilityLabel: string;
  onPress: () => void;
}

/** All pills on show, by the ids of their components. */
export const wayBackPills = createExternalStore<ReadonlyMap<string, WayBack>>({ initialValue: new Map() });
