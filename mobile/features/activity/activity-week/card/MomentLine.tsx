import { StyleSheet, View } from 'react-native';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import type { WeekMoment } from '../weekMoments';

/** What is worth a cheer in this week. */
export function MomentLine({ moment, bestOf }: { moment: WeekMoment; bestOf: number | null }) {
  const { t } = useLocalization();
  return (
    <View style={styles.line}>
      <Icon name="trophy" size={14} color="warning" />
      <Text variant="labelSmall">
        {moment === 'best' ? t('Your best of {count} weeks', { count: bestOf ?? 0 }) : t('Reached')}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: spacing.xs },
});
