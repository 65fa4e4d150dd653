import type { Phrase } from '@corvanta/shared/src/localization/phrase';
import { StyleSheet, View } from 'react-native';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';

interface RefusedLineProps {
  refused?: readonly Phrase[];
  /** Foods that may have it, since nobody knows what is in them. */
  unknown?: readonly string[];
}

/** Warns people of what they don't eat, or may not. */
export function RefusedLine({ refused = [], unknown = [] }: RefusedLineProps) {
  const { t } = useLocalization();
  if (refused.length + unknown.length === 0) return null;
  return (
    <View style={styles.row}>
      <Icon name="alert-circle-outline" size={14} color="warning" />
      <Text variant="bodySmall" color="textSecondary" numberOfLines={2} style={styles.text}>
        {refused.length > 0
          ? t('Contains {foods}', { foods: refused.map((food) => t(food)).join(', ') })
          : t('We don’t know what is in {foods}.', { foods: unknown.join(', ') })}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.xs },
  text: { flexShrink: 1 },
});
