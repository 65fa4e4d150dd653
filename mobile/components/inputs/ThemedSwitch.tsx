import type { SwitchProps } from 'react-native';
import { haptics } from '#/lib/haptics/haptics';
import { PlatformSwitch } from '#/platform/switch/PlatformSwitch';
import { useThemeColors } from '../theme/useMobileTheme';

const ON = '#34C759';
const THUMB = '#FFFFFF';

export function ThemedSwitch({ value, onValueChange, ...props }: SwitchProps) {
  const { border } = useThemeColors();
  return (
    <PlatformSwitch
      {...props}
      value={Boolean(value)}
      trackColor={{ false: border, true: ON }}
      thumbColor={THUMB}
      ios_backgroundColor={border}
      onValueChange={(next) => {
        haptics.selection();
        void onValueChange?.(next);
      }}
    />
  );
}
