import { buildActivityElevationStats } from '@corvanta/shared/src/activity/activityStats';
import type { RouteDetails } from '@corvanta/shared/src/routes/SavedRoute';
import { StyleSheet, View } from 'react-native';
import { StatsSection } from '#/components/stats/StatsSection';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useAuth } from '#/lib/session/useAuth';
import { ElevationChart } from './ElevationChart';

/** How the route goes up and down, where that is known. */
export function HeightProfile({ route }: { route: RouteDetails }) {
  const { t } = useLocalization();
  const { measurementSystem } = useAuth();
  const { elevationProfile } = route;
  if (elevationProfile.length < 2) return null;
  return (
    <StatsSection title={t('Height')}>
      <ElevationChart profile={elevationProfile} />
      <View style={styles.stats}>
        {buildActivityElevationStats(route, elevationProfile, measurementSystem).map(
          ({ label, value, unit, dotColor }) => (
            <ElevStat
              key={label.source}
              color={dotColor ?? ''}
              value={`${value} ${typeof unit === 'object' ? t(unit) : unit}`}
              label={t(label)}
            />
          ),
        )}
      </View>
    </StatsSection>
  );
}

const ElevStat = ({ color, value, label }: { color: string; value: string; label: string }) => (
  <View accessible accessibilityLabel={`${label}: ${value}`} style={styles.stat}>
    <View style={styles.value}>
      <View style={[styles.dot, { backgroundColor: color }]} />
      <Text variant="numberSmall">{value}</Text>
    </View>
    <Text variant="caption" color="textSecondary" style={styles.label}>
      {label}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  stats: { flexDirection: 'row' },
  stat: { flex: 1, gap: 2 },
  value: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  dot: { width: 8, height: 8, borderRadius: 4 },
  label: { textTransform: 'uppercase' },
});
