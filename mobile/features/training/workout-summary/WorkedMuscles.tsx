import { phraseFromData } from '@corvanta/shared/src/localization/phrase';
import { getMuscleGroupUsageFromMuscleData } from '@corvanta/shared/src/body/muscles/muscleGroups';
import { shadeByShare } from '@corvanta/shared/src/body/muscles/muscleSections';
import type { MuscleUsage } from '@corvanta/shared/src/training/workout/Workout';
import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { MuscleDiagram } from '#/components/body-map/MuscleDiagram';
import { Card } from '#/components/kit/Card';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { MuscleGroupThumbnail } from '#/components/thumbnails/MuscleGroupThumbnail';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';

/** Less than this is no reason to name a muscle. */
const LEAST_SHARE = 0.04;
const MOST = 6;
const PICTURE = 44;
const BODY_HEIGHT = 230;

interface WorkedMusclesProps {
  muscles: readonly MuscleUsage[];
  /** Who did the workout; by default, the signed-in person. */
  subjectCreatorProfileId?: string | undefined;
  /** Shows them on a body, too. */
  hasBody?: boolean | undefined;
}

/** Where the work went. */
export function WorkedMuscles({ muscles, subjectCreatorProfileId, hasBody = true }: WorkedMusclesProps) {
  const { t } = useLocalization();
  const { surface, primaryButton } = useThemeColors();
  const shaded = useMemo(() => shadeByShare(muscles), [muscles]);
  const groups = getMuscleGroupUsageFromMuscleData(muscles)
    .filter(({ share }) => share >= LEAST_SHARE)
    .slice(0, MOST);
  return (
    <Card style={styles.card}>
      {hasBody && (
        <View style={styles.body}>
          <MuscleDiagram
            muscles={shaded}
            height={BODY_HEIGHT}
            subjectCreatorProfileId={subjectCreatorProfileId}
          />
        </View>
      )}
      {groups.map(({ muscleGroup, share, relative }) => (
        <View key={muscleGroup.muscleGroupCode} style={styles.row}>
          <MuscleGroupThumbnail {...muscleGroup} size={PICTURE} borderRadius={10} backgroundColor={surface} />
          <View style={styles.grow}>
            <View style={styles.names}>
              <Text variant="label" numberOfLines={1} style={styles.grow}>
                {t(phraseFromData(muscleGroup.muscleGroupName || muscleGroup.muscleGroupCode, 'muscle'))}
              </Text>
              <Text variant="labelSmall" color="textSecondary">
                {`${Math.round(share * 100)}%`}
              </Text>
            </View>
            <View style={[styles.track, { backgroundColor: surface }]}>
              <View style={[styles.bar, { width: `${relative * 100}%`, backgroundColor: primaryButton }]} />
            </View>
          </View>
        </View>
      ))}
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { gap: spacing.md },
  body: { alignItems: 'center', paddingBottom: spacing.sm },
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  grow: { flex: 1 },
  names: { flexDirection: 'row', gap: spacing.sm },
  track: { height: 6, borderRadius: 3, marginTop: 6, overflow: 'hidden' },
  bar: { height: '100%', borderRadius: 3 },
});
