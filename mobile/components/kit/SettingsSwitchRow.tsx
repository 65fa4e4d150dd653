import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useIsSecondTap } from '#/hooks/useIsSecondTap';
import { ThemedSwitch } from '../inputs/ThemedSwitch';
import { PressableOpacity } from '../press/PressableOpacity';
import { Text } from '../type/Text';
import { spacing } from '../type/tokens';

interface SettingsSwitchRowProps {
  title: string;
  description?: string | undefined;
  value: boolean;
  onValueChange: (value: boolean) => void;
  disabled?: boolean | undefined;
  titleColor?: string | undefined;
  descriptionColor?: string | undefined;
  style?: StyleProp<ViewStyle>;
  paddingHorizontal?: number | undefined;
  paddingVertical?: number | undefined;
  testID?: string | undefined;
}

/** A setting that is on or off. The texts turn the switch too, so that the whole row can be pressed. */
export function SettingsSwitchRow({
  title,
  description,
  value,
  onValueChange,
  disabled = false,
  titleColor = 'text',
  descriptionColor = 'textSecondary',
  style,
  paddingHorizontal = 16,
  paddingVertical = 12,
  testID,
}: SettingsSwitchRowProps) {
  const isSecondTap = useIsSecondTap();
  const change = (next: boolean) => {
    // It would turn the switch back.
    if (!isSecondTap()) onValueChange(next);
  };
  return (
    <View style={[styles.row, { paddingHorizontal, paddingVertical }, style]}>
      <PressableOpacity
        aria-hidden
        accessible={false}
        tabIndex={-1}
        disabled={disabled}
        haptic="selection"
        activeOpacity={1}
        onPress={() => change(!value)}
        style={[styles.texts, { marginVertical: -paddingVertical, paddingVertical }]}
      >
        <Text variant="bodyLarge" color={disabled ? 'textTertiary' : titleColor}>
          {title}
        </Text>
        {description ? (
          <Text variant="bodySmall" color={descriptionColor}>
            {description}
          </Text>
        ) : null}
      </PressableOpacity>
      <ThemedSwitch
        testID={testID}
        value={value}
        onValueChange={change}
        disabled={disabled}
        accessibilityLabel={description ? `${title}. ${description}` : title}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { minHeight: 52, flexDirection: 'row', alignItems: 'center', gap: spacing.lg },
  texts: { flex: 1, gap: 2, alignSelf: 'stretch', justifyContent: 'center' },
});
