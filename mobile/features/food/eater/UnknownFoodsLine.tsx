import { sortAvoidedFoods } from '@corvanta/shared/src/food/diets/readAvoidedFoods';
import { StyleSheet } from 'react-native';
import { LiveRegion } from '#/components/feedback/LiveRegion';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';

/** Says of which foods, among those that somebody avoids, nobody can tell what has them. */
export function UnknownFoodsLine({ avoided }: { avoided: readonly string[] }) {
  const { t } = useLocalization();
  const { unknown } = sortAvoidedFoods(avoided);
  if (unknown.length === 0) return null;
  return (
    <LiveRegion style={styles.row}>
      <Icon name="alert-circle-outline" size={16} color="warning" />
      <Text variant="bodySmall" color="textSecondary" style={styles.text}>
        {t('We don’t know {foods}. Please look for it in the dishes yourself.', {
          foods: unknown.join(', '),
        })}
      </Text>
    </LiveRegion>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: spacing.sm },
  text: { flex: 1 },
});
