import { StyleSheet, View } from 'react-native';
import { Card } from '#/components/kit/Card';
import { Separator } from '#/components/rows/Separator';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { GymBadge } from '../../marks/GymBadge';
import type { ScheduleEntry } from '../../world/scheduleFor';

/** The classes of a day. */
export function ScheduleCard({ entries }: { entries: readonly ScheduleEntry[] }) {
  const { t } = useLocalization();
  return (
    <Card padding="px-4 py-1">
      {entries.map(({ gymClass, timeLabel, availability, badge }, index) => (
        <View key={gymClass.id}>
          {index > 0 && <Separator />}
          <View style={styles.row}>
            <Text variant="label" style={styles.time}>
              {t(timeLabel)}
            </Text>
            <View style={styles.texts}>
              <Text variant="label" numberOfLines={2}>
                {gymClass.title}
              </Text>
              {badge && <GymBadge {...badge} />}
            </View>
            <Text variant="caption" color="textTertiary" style={styles.availability}>
              {t(availability)}
            </Text>
          </View>
        </View>
      ))}
    </Card>
  );
}

const styles = StyleSheet.create({
  row: { minHeight: 48, flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  time: { width: 72, fontVariant: ['tabular-nums'] },
  texts: { flex: 1, gap: 2 },
  availability: { maxWidth: '36%', textAlign: 'right' },
});
