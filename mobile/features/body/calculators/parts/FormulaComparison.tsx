import type { Formula, FormulaId } from '@corvanta/shared/src/body/calculators/energy';
import { colorWithOpacity } from '@corvanta/shared/src/utils/colour/colorWithOpacity';
import { wholeText } from '@corvanta/shared/src/units/numberText';
import { StyleSheet, View } from 'react-native';
import { Card } from '#/components/kit/Card';
import { PressableOpacity } from '#/components/press/PressableOpacity';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';

interface FormulaComparisonProps {
  /** Null where a formula lacks the body fat. */
  rows: readonly (Formula & { value: number | null })[];
  active: FormulaId;
  recommended: FormulaId;
  onSelect: (id: FormulaId) => void;
}

/** What each equation says, as bars to choose from. */
export function FormulaComparison({ rows, active, recommended, onSelect }: FormulaComparisonProps) {
  const { t } = useLocalization();
  const { primary } = useThemeColors();
  const most = Math.max(1, ...rows.map(({ value }) => value ?? 0));
  return (
    <Card style={styles.card}>
      {rows.map(({ id, shortName, value }) => {
        const isActive = id === active;
        return (
          <PressableOpacity
            key={id}
            accessibilityRole="radio"
            accessibilityState={{ checked: isActive }}
            disabled={value === null}
            haptic="selection"
            onPress={() => onSelect(id)}
            style={styles.row}
          >
            <View style={styles.name}>
              <Text
                variant="label"
                numberOfLines={1}
                color={isActive ? 'primaryText' : value === null ? 'textTertiary' : 'text'}
              >
                {shortName}
              </Text>
              {id === recommended && (
                <Text variant="tabLabel" color="textSecondary" style={styles.mark}>
                  {t('Recommended')}
                </Text>
              )}
            </View>
            {value === null ? (
              <Text variant="bodySmall" color="textTertiary" style={styles.grow}>
                {t('Add body fat % to unlock')}
              </Text>
            ) : (
              <View style={styles.grow}>
                <View
                  style={[
                    styles.bar,
                    {
                      width: `${(value / most) * 100}%`,
                      backgroundColor: isActive ? primary : colorWithOpacity(primary, 0.25),
                    },
                  ]}
                >
                  <Text variant="labelSmall" color={isActive ? 'onPrimaryButton' : 'text'}>
                    {wholeText(value)}
                  </Text>
                </View>
              </View>
            )}
            <View style={styles.tick}>{isActive && <Icon name="checkmark" size={18} color="primary" />}</View>
          </PressableOpacity>
        );
      })}
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { gap: spacing.sm },
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm, minHeight: 44 },
  name: { width: 96 },
  mark: { textTransform: 'uppercase', fontSize: 9 },
  grow: { flex: 1 },
  bar: {
    height: 30,
    borderRadius: 8,
    alignItems: 'flex-end',
    justifyContent: 'center',
    paddingHorizontal: spacing.sm,
  },
  tick: { width: 20 },
});
