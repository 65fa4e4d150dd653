import { formatCourseDistance } from '@corvanta/shared/src/training/laps/courses';
import type { SessionDraft } from '@corvanta/shared/src/activity/recording/SessionDraft';
import { StyleSheet, View } from 'react-native';
import { Chip } from '#/components/inputs/Chip';
import { PressableScale } from '#/components/press/PressableScale';
import { useMobileTheme } from '#/components/theme/useMobileTheme';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { POOLS } from '#/features/training/lap-counter/lapCourses';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useAuth } from '#/lib/session/useAuth';
import { changeSessionDraft } from '../../recording/sessionDrafts';

/** Counts lengths of the pool with a button that wet hands hit without looking. */
export function SwimLaps({ draft }: { draft: SessionDraft }) {
  const { t } = useLocalization();
  const { colors, themeShape } = useMobileTheme();
  const { measurementSystem } = useAuth();
  const pools = POOLS[measurementSystem];
  const { activityId, phase, lapCount = 0, poolLengthMeters = pools[0] ?? 0 } = draft;
  const change = (next: (now: SessionDraft) => Partial<SessionDraft>) =>
    changeSessionDraft(activityId, (now) => ({ ...now, poolLengthMeters, ...next(now) }));
  return (
    <View style={styles.part}>
      <View style={styles.pools}>
        {pools.map((meters) => (
          <Chip
            key={meters}
            label={formatCourseDistance(meters, measurementSystem)}
            active={meters === poolLengthMeters}
            onPress={() => change(() => ({ poolLengthMeters: meters }))}
          />
        ))}
      </View>
      <PressableScale
        accessibilityRole="button"
        accessibilityLabel={t('Count a length')}
        disabled={phase !== 'recording'}
        haptic="medium"
        onPress={() => change((now) => ({ lapCount: (now.lapCount ?? 0) + 1 }))}
        style={[styles.lap, { backgroundColor: colors.surface, borderRadius: themeShape.radii['2xl'] }]}
      >
        <Text variant="numberLarge" style={styles.count}>
          {lapCount}
        </Text>
        <Text color="textSecondary">{t(lapCount === 1 ? 'length' : 'lengths')}</Text>
        <Text variant="number">{formatCourseDistance(lapCount * poolLengthMeters, measurementSystem)}</Text>
      </PressableScale>
      {lapCount > 0 && (
        <Chip
          icon="arrow-undo"
          label={t('One less')}
          onPress={() => change((now) => ({ lapCount: Math.max(0, (now.lapCount ?? 0) - 1) }))}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  part: { alignSelf: 'stretch', alignItems: 'center', gap: spacing.md },
  pools: { flexDirection: 'row', gap: spacing.sm },
  count: { fontSize: 64, lineHeight: 72 },
  lap: {
    alignSelf: 'stretch',
    minHeight: 180,
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacing.xs,
  },
});
