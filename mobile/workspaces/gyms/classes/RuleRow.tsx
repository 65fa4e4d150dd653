import { ruleValueWords, type ValuedRule } from '@corvanta/shared/src/gyms/classes/bookingRuleWords';
import { StyleSheet, View } from 'react-native';
import { Chip } from '#/components/inputs/Chip';
import { SettingRow } from '#/components/kit/SettingRow';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';

interface RuleRowProps {
  rule: ValuedRule;
  title: string;
  values: readonly number[];
  value: number;
  isOpen: boolean;
  onToggle: () => void;
  onChange: (value: number) => void;
}

/** One rule with its value, which opens what else it can be. */
export function RuleRow({ rule, title, values, value: chosen, isOpen, onToggle, onChange }: RuleRowProps) {
  const { t } = useLocalization();
  const words = (value: number) => {
    const text = ruleValueWords(rule, value);
    return typeof text === 'string' ? text : t(text);
  };
  // Another app may have set what isn't offered here.
  const offered = [...new Set([...values, chosen])].toSorted((one, other) => one - other);
  return (
    <SettingRow label={title} value={words(chosen)} open={isOpen} onToggle={onToggle}>
      <View role="radiogroup" accessibilityLabel={title} style={styles.values}>
        {offered.map((value) => (
          <Chip
            key={value}
            label={words(value)}
            active={value === chosen}
            accessibilityRole="radio"
            accessibilityState={{ checked: value === chosen }}
            onPress={() => onChange(value)}
          />
        ))}
      </View>
    </SettingRow>
  );
}

const styles = StyleSheet.create({ values: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm } });
