import type { SetupOption } from '@corvanta/shared/src/find-program/findProgramOptions.table';
import { StyleSheet, View } from 'react-native';
import { ChoiceMark } from '#/components/kit/ChoiceMark';
import { PressableScale } from '#/components/press/PressableScale';
import { useMobileTheme } from '#/components/theme/useMobileTheme';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { OptionArt } from './OptionArt';

interface RadioRowsProps<Value extends string> {
  label: string;
  options: readonly SetupOption<Value>[];
  value: string | null;
  onChange: (value: Value) => void;
}

const ART_SIZE = 36;

/** One answer of a few, each with a line about it. */
export function RadioRows<Value extends string>({ label, options, value, onChange }: RadioRowsProps<Value>) {
  const { t } = useLocalization();
  const { colors, themeShape } = useMobileTheme();
  return (
    <View role="radiogroup" accessibilityLabel={label} style={styles.rows}>
      {options.map((option) => {
        const isSelected = option.value === value;
        return (
          <PressableScale
            key={option.value}
            accessibilityRole="radio"
            accessibilityState={{ checked: isSelected }}
            onPress={() => onChange(option.value)}
            style={[
              styles.row,
              {
                borderRadius: themeShape.radii.lg,
                backgroundColor: isSelected ? colors.surface : colors.card,
                borderColor: isSelected ? colors.primary : colors.borderLight,
              },
            ]}
          >
            <View style={styles.art}>
              <OptionArt option={option} size={ART_SIZE} isSelected={isSelected} />
            </View>
            <View style={styles.texts}>
              <Text variant="h4">{t(option.label)}</Text>
              {option.detail && (
                <Text variant="bodySmall" color="textSecondary">
                  {t(option.detail)}
                </Text>
              )}
            </View>
            <ChoiceMark selected={isSelected} />
          </PressableScale>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  rows: { gap: spacing.md },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    minHeight: 76,
    padding: spacing.lg,
    borderWidth: 1.5,
  },
  art: { width: ART_SIZE, alignItems: 'center' },
  texts: { flex: 1, gap: 2 },
});
