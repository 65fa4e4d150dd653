import { StyleSheet, View } from 'react-native';
import { ThemedSwitch } from '#/components/inputs/ThemedSwitch';
import { FLEX_1 } from '#/components/kit/constants';
import { Text } from '#/components/type/Text';
import { useLocalization } from '#/lib/localization/useLocalization';
import type { OptionControlProps } from './OptionControlProps';

/** On or off. */
export function ToggleControl({ option, config, onUpdate }: OptionControlProps<'toggle'>) {
  const { t } = useLocalization();
  const { key, label, defaultValue } = option;
  return (
    <View style={styles.row}>
      <Text variant="label" style={FLEX_1}>
        {t(label)}
      </Text>
      <ThemedSwitch
        accessibilityLabel={t(label)}
        value={Boolean(config[key] ?? defaultValue)}
        onValueChange={(value) => onUpdate(key, value)}
      />
    </View>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row', alignItems: 'center', minHeight: 44 } });
