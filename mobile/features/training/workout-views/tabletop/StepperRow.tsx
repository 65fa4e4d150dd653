import { StyleSheet, View } from 'react-native';
import { PressableScale } from '#/components/press/PressableScale';
import { useMobileTheme } from '#/components/theme/useMobileTheme';
import { Icon, type IconName } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { rangeStyle, rangeText } from '#/features/training/amount-keyboard/rangeText';
import { useLocalization } from '#/lib/localization/useLocalization';

interface StepperRowProps {
  label: string;
  value: string;
  unit?: string | undefined;
  onStep: (direction: 1 | -1) => void;
}

/** A value between two buttons that a gloved or tired thumb hits. */
export function StepperRow({ label, value, unit, onStep }: StepperRowProps) {
  const { t } = useLocalization();
  const { colors, themeShape } = useMobileTheme();
  return (
    <View
      accessibilityLabel={label}
      style={[styles.row, { backgroundColor: colors.surface, borderRadius: themeShape.radii.lg }]}
    >
      <StepButton
        icon="remove"
        label={t('Less, {measurement}', { measurement: label })}
        onPress={() => onStep(-1)}
      />
      <View accessibilityLiveRegion="polite" style={styles.value}>
        <Text variant="numberLarge" numberOfLines={1} adjustsFontSizeToFit style={rangeStyle(value)}>
          {rangeText(value)}
        </Text>
        <Text variant="caption" color="textSecondary">
          {unit || label}
        </Text>
      </View>
      <StepButton
        icon="add"
        label={t('More, {measurement}', { measurement: label })}
        onPress={() => onStep(1)}
      />
    </View>
  );
}

const StepButton = ({ icon, label, onPress }: { icon: IconName; label: string; onPress: () => void }) => (
  <PressableScale accessibilityLabel={label} haptic="light" onPress={onPress} style={styles.button}>
    <Icon name={icon} size={28} />
  </PressableScale>
);

const styles = StyleSheet.create({
  row: { flexGrow: 1, flexBasis: 'auto', flexDirection: 'row', alignItems: 'center' },
  button: { width: 52, height: 72, alignItems: 'center', justifyContent: 'center' },
  value: { flex: 1, alignItems: 'center' },
});
