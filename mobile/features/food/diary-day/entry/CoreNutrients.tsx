import type { DiaryEntry } from '@corvanta/shared/src/food/nutrition/diary/DiaryEntry';
import {
  CORE_NUTRIENT_FIELDS,
  CORE_NUTRIENT_LABELS,
  entryEnrichmentDisplay,
  isEstimatedField,
} from '@corvanta/shared/src/food/nutrition/enrichment';
import { StyleSheet, View } from 'react-native';
import { Card } from '#/components/kit/Card';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { DoubleCheckSparkle } from '#/features/food/nutrition-facts/DoubleCheckSparkle';
import { formatNutrient } from '#/features/food/nutrition-facts/formatNutrient';
import { NutrientRow } from '#/features/food/nutrition-facts/NutrientRow';
import { useNow } from '#/hooks/useNow';
import { useLocalization } from '#/lib/localization/useLocalization';

/** The nutrients that many foods don't tell. The server estimates what is missing a little later. */
export function CoreNutrients({ entry }: { entry: DiaryEntry }) {
  const { t } = useLocalization();
  const { textTertiary } = useThemeColors();
  const display = entryEnrichmentDisplay(entry, useNow().getTime());
  const missing = display?.kind === 'pending' ? display.missing : [];
  const { macroSnapshot } = entry;
  return (
    <Card>
      {CORE_NUTRIENT_FIELDS.map((field) => {
        const amount = macroSnapshot?.[field];
        return (
          <NutrientRow
            key={field}
            label={t(CORE_NUTRIENT_LABELS[field])}
            value={amount == null ? null : formatNutrient(field, amount)}
            estimated={isEstimatedField(macroSnapshot, field)}
            pending={missing.includes(field)}
          />
        );
      })}
      {display && (
        <View style={styles.note}>
          <DoubleCheckSparkle color={textTertiary} />
          <Text variant="caption" color="textTertiary" style={styles.text}>
            {display.kind === 'pending'
              ? t('What is missing is being looked up.')
              : t('Marked values are estimated.')}
          </Text>
        </View>
      )}
    </Card>
  );
}

const styles = StyleSheet.create({
  note: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm, paddingTop: spacing.sm },
  text: { flex: 1 },
});
