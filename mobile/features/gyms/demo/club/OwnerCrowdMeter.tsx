import { formatMinuteClock } from '@corvanta/shared/src/utils/clockTime';
import { StyleSheet, View } from 'react-native';
import { Card } from '#/components/kit/Card';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import type { Gym, GymFloor } from '../../world/GymWorld';
import { TitleRow } from '../boards/TitleRow';
import { useBrandInk } from '../useBrandInk';

/** How full a club usually is, from 6 in the morning on, as shares of what fits in. */
const USUAL = [0.22, 0.38, 0.31, 0.26, 0.2, 0.19, 0.28, 0.25, 0.17, 0.2, 0.33, 0.52, 0.61, 0.55, 0.37, 0.18];
const FIRST_HOUR = 6;
const NOW = 12;

const median = (values: readonly number[]) =>
  values.toSorted((one, other) => one - other)[Math.floor(values.length / 2)] ?? 0;

/** A club's evening against its other Wednesdays. */
export function OwnerCrowdMeter({ gym, floor: { current, capacity } }: { gym: Gym; floor: GymFloor }) {
  const { t } = useLocalization();
  const ink = useBrandInk(gym.brandColor);
  const usual = Math.round((USUAL[NOW] ?? 0) * capacity);
  const quiet = Math.round(median(USUAL) * capacity);
  const more = current - usual;
  return (
    <Card style={styles.card}>
      <TitleRow
        title={t('By the hour')}
        detail={
          more > 0
            ? t('{count} more than usual', { count: more })
            : t('{count} fewer than usual', { count: -more })
        }
      />
      <View aria-hidden style={styles.bars}>
        {USUAL.map((share, hour) => (
          <View
            key={hour}
            style={[
              styles.bar,
              {
                height: 64 * (hour === NOW ? current / capacity : share) * 1.5,
                backgroundColor: ink,
                opacity: hour === NOW ? 1 : 0.35,
              },
            ]}
          />
        ))}
      </View>
      <View style={styles.ends}>
        <Text variant="caption" color="textTertiary">
          {t(formatMinuteClock(FIRST_HOUR * 60))}
        </Text>
        <Text variant="caption" color="textSecondary">
          {t('About {count} in most hours', { count: quiet })}
        </Text>
        <Text variant="caption" color="textTertiary">
          {t(formatMinuteClock((FIRST_HOUR + USUAL.length) * 60))}
        </Text>
      </View>
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { gap: spacing.md },
  bars: { height: 68, flexDirection: 'row', alignItems: 'flex-end', gap: 4 },
  bar: { flex: 1, borderRadius: 4 },
  ends: { flexDirection: 'row', justifyContent: 'space-between' },
});
