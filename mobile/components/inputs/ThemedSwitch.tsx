import { Switch, type SwitchProps } from 'react-native';
import { haptics } from '#/lib/haptics/haptics';
import { useThemeColors } from '../theme/useMobileTheme';

const ON = '#34C759';
const THUMB = '#FFFFFF';

export function ThemedSwitch({ value, onValueChange, ...props }: SwitchProps) {
  const { border } = useThemeColors();
  return (
    <Switch
      {...props}
      {...BROWSER_THUMB}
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

// The browser's switch has a colour of its own for the thumb while it is on.
const BROWSER_THUMB: object = { activeThumbColor: THUMB };
