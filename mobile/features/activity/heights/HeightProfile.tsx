import { buildActivityElevationStats } from '@corvanta/shared/src/activity/activityStats';
import type { ElevationSample } from '@corvanta/shared/src/activity/geo/routeGeometry';
import { StyleSheet, View } from 'react-native';
import { spacing } from '#/components/type/tokens';
import { useAuth } from '#/lib/session/useAuth';
import { ElevationChart } from './ElevationChart';
import { ExtremeStats } from './ExtremeStats';

interface HeightProfileProps {
  profile: readonly ElevationSample[];
  elevationGainMeters: number | null | undefined;
}

/** How a way goes up and down, where that is known. */
export function HeightProfile({ profile, elevationGainMeters }: HeightProfileProps) {
  const { measurementSystem } = useAuth();
  if (profile.length < 2) return null;
  return (
    <View style={styles.heights}>
      <ElevationChart profile={profile} />
      <ExtremeStats
        stats={buildActivityElevationStats(
          { elevationGainMeters: elevationGainMeters ?? null },
          profile,
          measurementSystem,
        )}
      />
    </View>
  );
}

const styles = StyleSheet.create({ heights: { gap: spacing.lg } });
