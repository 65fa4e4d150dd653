import { StyleSheet } from 'react-native';
import { JOURNAL } from '#/components/journal/journal';
import { PressableScale } from '#/components/press/PressableScale';
import { Icon, type IconName } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';

interface InkButtonProps {
  icon: IconName;
  label: string;
  onPress: () => void;
  disabled: boolean;
}

/** A small button in pencil, on the paper. */
export const InkButton = ({ icon, label, onPress, disabled }: InkButtonProps) => (
  <PressableScale
    accessibilityRole="button"
    accessibilityLabel={label}
    accessibilityState={{ disabled }}
    disabled={disabled}
    haptic="selection"
    hitSlop={4}
    onPress={onPress}
    style={[styles.button, disabled && styles.off]}
  >
    <Icon name={icon} size={15} color={JOURNAL.pencil} />
    <Text variant="labelSmall" color={JOURNAL.pencil} style={styles.label}>
      {label}
    </Text>
  </PressableScale>
);

const styles = StyleSheet.create({
  button: { minHeight: 36, flexDirection: 'row', alignItems: 'center', gap: 5 },
  off: { opacity: 0.35 },
  label: { fontSize: 12.5 },
});
