import { Chip } from '#/components/inputs/Chip';
import type { IconName } from '#/components/type/Icon';

interface FollowOptionChipProps {
  icon: IconName;
  label: string;
  active: boolean;
  onPress: () => void;
}

/** Switches something about the route to follow on or off. */
export const FollowOptionChip = ({ active, ...props }: FollowOptionChipProps) => (
  <Chip {...props} active={active} accessibilityRole="switch" accessibilityState={{ checked: active }} />
);
