import { phraseFromData } from '@corvanta/shared/src/localization/phrase';
import { getPrimaryMuscleGroups } from '@corvanta/shared/src/body/muscles/muscleGroups';
import type { MuscleUsage } from '@corvanta/shared/src/training/workout/Workout';
import { StyleSheet, View } from 'react-native';
import { MuscleDiagram } from '#/components/body-map/MuscleDiagram';
import { useMobileTheme } from '#/components/theme/useMobileTheme';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';

interface WorkoutMusclesPageProps {
  muscleUsage: readonly MuscleUsage[];
  subjectCreatorProfileId: string | undefined;
}

const MOST_GROUPS = 8;
/** More groups stand in two rows below the body. */
const ONE_ROW = { groups: 4, bodyHeight: 204 };
const SMALL_BODY_HEIGHT = 176;

/** The body with the muscles that worked, and their names. */
export function WorkoutMusclesPage({ muscleUsage, subjectCreatorProfileId }: WorkoutMusclesPageProps) {
  const groups = getPrimaryMuscleGroups(muscleUsage, MOST_GROUPS);
  return (
    <View style={styles.page}>
      <MuscleDiagram
        muscles={muscleUsage}
        height={groups.length > ONE_ROW.groups ? SMALL_BODY_HEIGHT : ONE_ROW.bodyHeight}
        subjectCreatorProfileId={subjectCreatorProfileId}
      />
      {groups.length > 0 && <MuscleGroupChips groups={groups} />}
    </View>
  );
}

function MuscleGroupChips({ groups }: { groups: ReturnType<typeof getPrimaryMuscleGroups> }) {
  const { t } = useLocalization();
  const { colors } = useMobileTheme();
  return (
    <View style={styles.chips}>
      {groups.map(({ muscleGroupCode, muscleGroupName }) => (
        <View key={muscleGroupCode} style={[styles.chip, { backgroundColor: colors.card }]}>
          <Text variant="labelSmall" numberOfLines={1} maxFontSizeMultiplier={1.2}>
            {t(phraseFromData(muscleGroupName ?? '', 'muscle'))}
          </Text>
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: spacing.sm },
  chips: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'center',
    gap: spacing.xs,
    paddingHorizontal: spacing.sm,
  },
  chip: { paddingHorizontal: spacing.sm, paddingVertical: 3, borderRadius: 999, flexShrink: 1 },
});
