import { ActivityIndicator, View } from 'react-native';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Icon } from '#/components/type/Icon';
import type { Availability } from './signupForm';

type AvailabilityMarkProps = { checking: boolean; available: Availability };

/** Shows the result of the server's check next to a field. */
export function AvailabilityMark({ checking, available }: AvailabilityMarkProps) {
  const { textTertiary } = useThemeColors();
  if (checking) return <ActivityIndicator size="small" color={textTertiary} style={{ width: 20 }} />;
  if (available === null) return <View style={{ width: 20 }} />;
  return available ? (
    <Icon name="checkmark-circle" size={18} color="success" />
  ) : (
    <Icon name="close-circle" size={18} color="error" />
  );
}
