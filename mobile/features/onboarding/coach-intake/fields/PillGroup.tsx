import { toggleIntakeValue } from '@corvanta/shared/src/coaching/intake/coachIntake';
import { StyleSheet, View } from 'react-native';
import { PressableOpacity } from '#/components/press/PressableOpacity';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import type { MultiChoiceProps } from './MultiList';
import { useChoiceStyle } from './useChoiceStyle';

/** A question with any number of short answers. */
export function PillGroup({ options, values, onChange }: MultiChoiceProps) {
  const { t } = useLocalization();
  return (
    <View role="group" style={styles.pills}>
      {options.map(({ value, label }) => (
        <Pill
          key={value}
          label={t(label)}
          selected={values?.includes(value) ?? false}
          onPress={() => onChange(toggleIntakeValue(values, value))}
        />
      ))}
    </View>
  );
}

function Pill({ label, selected, onPress }: { label: string; selected: boolean; onPress: () => void }) {
  const { toStyle } = useChoiceStyle();
  return (
    <PressableOpacity
      accessibilityRole="checkbox"
      accessibilityState={{ checked: selected }}
      haptic="selection"
      onPress={onPress}
      style={[toStyle(selected, HEIGHT / 2), styles.pill]}
    >
      <Text variant="label">{label}</Text>
    </PressableOpacity>
  );
}

const HEIGHT = 44;

const styles = StyleSheet.create({
  pills: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
  pill: { height: HEIGHT, justifyContent: 'center', paddingHorizontal: spacing.lg },
});
