import { StyleSheet, View } from 'react-native';
import { PressableOpacity } from '#/components/press/PressableOpacity';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';

interface SoundModeRowProps {
  title: string;
  description: string;
  isSelected: boolean;
  isDisabled: boolean;
  onPress: () => void;
}

/** One way in which the timer is heard. */
export function SoundModeRow({ title, description, isSelected, isDisabled, onPress }: SoundModeRowProps) {
  const { t } = useLocalization();
  return (
    <PressableOpacity
      accessibilityRole="radio"
      accessibilityLabel={t('{mode} sound mode', { mode: title })}
      accessibilityState={{ checked: isSelected, disabled: isDisabled }}
      disabled={isDisabled}
      onPress={onPress}
      style={styles.row}
    >
      <View style={styles.texts}>
        <Text variant="label">{title}</Text>
        <Text variant="bodySmall" color="textSecondary">
          {description}
        </Text>
      </View>
      <Icon
        name={isSelected ? 'checkmark-circle' : 'ellipse-outline'}
        size={24}
        color={isSelected ? 'primary' : 'border'}
      />
    </PressableOpacity>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    minHeight: 56,
    paddingHorizontal: spacing.lg,
  },
  texts: { flex: 1, gap: 2 },
});
