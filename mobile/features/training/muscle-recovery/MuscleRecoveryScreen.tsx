import { MUSCLE_BUCKETS } from '@corvanta/shared/src/training/optim/muscleBuckets';
import type {
  MuscleRecoverySelectionItem,
  MuscleRecoveryStatus,
} from '@corvanta/shared/src/training/training-stats/muscleRecovery';
import { getMusclesFromMuscleGroup } from '@corvanta/shared/src/body/muscles/getMusclesFromMuscleGroup';
import { phraseFromData } from '@corvanta/shared/src/localization/phrase';
import { useMemo, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { MuscleDiagram } from '#/components/body-map/MuscleDiagram';
import { ScreenHeader } from '#/components/header/ScreenHeader';
import { Bone } from '#/components/kit/Bone';
import { Card } from '#/components/kit/Card';
import { EmptyState } from '#/components/kit/EmptyState';
import { Section } from '#/components/rows/Section';
import { MuscleUsageRadar } from '#/components/stats/MuscleUsageRadar';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { MuscleGroupThumbnail } from '#/components/thumbnails/MuscleGroupThumbnail';
import { Text } from '#/components/type/Text';
import { pageColumn, spacing } from '#/components/type/tokens';
import { useAwaitsFirstSync } from '#/db/sync/useAwaitsFirstSync';
import { useMuscleUsageStats } from '#/hooks/records/useMuscleUsageStats';
import { useLocalization } from '#/lib/localization/useLocalization';
import { readAs } from '#/platform/accessibility/readAs';
import { useMuscleRecovery } from './useMuscleRecovery';

const BODY_HEIGHT = 300;
const NO_MUSCLES: [] = [];
const PICTURE = 44;
/** On the body as well as in the list: bright, since they lie on a body like paint. */
const STATUS_COLORS: Record<MuscleRecoveryStatus, string> = {
  recovered: '#4ade80',
  recovering: '#fbbf24',
  fatigued: '#ef4444',
};
/** The drawn body has lines around its muscles. */
const OUTLINE_COLORS: Record<MuscleRecoveryStatus, string> = {
  recovered: '#22c55e',
  recovering: '#d97706',
  fatigued: '#b91c1c',
};

/** Which muscles are rested, on the body and in a list. */
export function MuscleRecoveryScreen() {
  const { t } = useLocalization();
  const { background } = useThemeColors();
  const { bottom } = useSafeAreaInsets();
  const { sections, isUntrained, isReading } = useMuscleRecovery();
  const awaitsFirstSync = useAwaitsFirstSync();
  const isLoading = isReading || (awaitsFirstSync && isUntrained);
  const muscles = useMemo(
    () =>
      sections
        .flatMap(({ items }) => items)
        .flatMap(({ muscleGroupCode, status }) =>
          getMusclesFromMuscleGroup(muscleGroupCode, true).map(({ muscleCode }) => ({
            muscleCode,
            isPrimary: true,
            opacityValue: 1,
            fillColor: STATUS_COLORS[status],
            outlineColor: OUTLINE_COLORS[status],
          })),
        ),
    [sections],
  );
  return (
    <View style={[styles.screen, { backgroundColor: background }]}>
      <ScreenHeader title={t('Recovery')} />
      <ScrollView contentContainerStyle={[styles.page, { paddingBottom: bottom + spacing['2xl'] }]}>
        {isLoading ? (
          <>
            <Bone height={BODY_HEIGHT + 2 * spacing.lg} borderRadius={16} />
            <Bone height={320} borderRadius={16} />
          </>
        ) : isUntrained ? (
          <EmptyState
            visual={<MuscleDiagram muscles={NO_MUSCLES} height={220} />}
            title={t('Everything is rested')}
            message={t('After a workout you see here which muscles need time, and which are ready again.')}
          />
        ) : (
          <>
            <Card style={styles.body}>
              <MuscleDiagram muscles={muscles} height={BODY_HEIGHT} />
            </Card>
            {sections.map(({ status, title, items }) => (
              <Section key={status} title={t(title)} action={items.length}>
                <Card style={styles.list}>
                  {items.map((item) => (
                    <GroupRow key={item.muscleGroupCode} item={item} color={STATUS_COLORS[status]} />
                  ))}
                </Card>
              </Section>
            ))}
            <MonthCard />
          </>
        )}
      </ScrollView>
    </View>
  );
}

function GroupRow({ item, color }: { item: MuscleRecoverySelectionItem; color: string }) {
  const { t } = useLocalization();
  const { surface } = useThemeColors();
  const { muscleGroupCode, shortName, recoveryPercentage, completedSetCount, daysSinceLastWorked } = item;
  const when =
    daysSinceLastWorked === null
      ? // Other muscles' exercises tire it, too.
        t(recoveryPercentage < 100 ? 'Helped other muscles' : 'Not trained lately')
      : daysSinceLastWorked === 0
        ? t('Trained today')
        : daysSinceLastWorked === 1
          ? t('Trained yesterday')
          : t('Trained {count} days ago', { count: daysSinceLastWorked });
  const name = t(phraseFromData(shortName, 'muscle'));
  return (
    <View {...readAs(`${name}, ${recoveryPercentage}%, ${when}`)} style={styles.row}>
      <MuscleGroupThumbnail
        muscleGroupCode={muscleGroupCode}
        size={PICTURE}
        borderRadius={10}
        backgroundColor={surface}
      />
      <View style={styles.grow}>
        <View style={styles.names}>
          <Text variant="label" numberOfLines={1} style={styles.grow}>
            {name}
          </Text>
          <Text variant="labelSmall">{`${recoveryPercentage}%`}</Text>
        </View>
        <View style={[styles.track, { backgroundColor: surface }]}>
          <View style={[styles.bar, { width: `${recoveryPercentage}%`, backgroundColor: color }]} />
        </View>
        <Text variant="caption" color="textSecondary">
          {completedSetCount > 0
            ? t(completedSetCount === 1 ? '{when} · 1 set' : '{when} · {count} sets', {
                when,
                count: completedSetCount,
              })
            : when}
        </Text>
      </View>
    </View>
  );
}

/** How evenly the body was trained. */
function MonthCard() {
  const { t } = useLocalization();
  const { stats } = useMuscleUsageStats();
  const [width, setWidth] = useState(0);
  const labels = Object.fromEntries(MUSCLE_BUCKETS.map(({ key, label }) => [key, t(label)]));
  return (
    <Section title={t('Last 30 days')} detail={t('Sets for each part of your body')}>
      <Card>
        <View style={styles.radar} onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}>
          {width > 0 && (
            <MuscleUsageRadar counts={stats['30d']} labels={labels} width={Math.min(width, 360)} />
          )}
        </View>
      </Card>
    </Section>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  page: { ...pageColumn, gap: spacing.xl, paddingTop: spacing.sm },
  body: { alignItems: 'center' },
  list: { gap: spacing.lg },
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  grow: { flex: 1 },
  names: { flexDirection: 'row', gap: spacing.sm },
  track: { height: 6, borderRadius: 3, marginVertical: 4, overflow: 'hidden' },
  bar: { height: '100%', borderRadius: 3 },
  radar: { alignItems: 'center', minHeight: 120 },
});
