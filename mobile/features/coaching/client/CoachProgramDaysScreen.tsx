import { previewForAccount } from '@corvanta/shared/src/coaching/preview/clientPreview';
import { isActionableProgramDay } from '@corvanta/shared/src/training/programs/programDays';
import { sortProgramWeeks } from '@corvanta/shared/src/training/programs/sortProgramWeeks';
import { getExerciseThumbLookup } from '@corvanta/shared/src/training/workout/entryMedia';
import { programDayName } from '@corvanta/shared/src/training/programs/programDayName';
import type { Workout } from '@corvanta/shared/src/training/workout/Workout';
import { getCountableWorkoutExercises } from '@corvanta/shared/src/training/workout/workoutDataTypes';
import { ScrollView, StyleSheet, View } from 'react-native';
import { ThemedBackground } from '#/components/background/ThemedBackground';
import { BottomBar } from '#/components/docked/BottomBar';
import { ErrorState } from '#/components/feedback/ErrorState';
import { ScreenHeader } from '#/components/header/ScreenHeader';
import { Bone } from '#/components/kit/Bone';
import { Button } from '#/components/kit/Button';
import { Card } from '#/components/kit/Card';
import { EmptyState } from '#/components/kit/EmptyState';
import { Section } from '#/components/rows/Section';
import { EntryPicture } from '#/components/thumbnails/EntryPicture';
import { Text } from '#/components/type/Text';
import { pageColumn, spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useRootRouteParams } from '#/shell/navigation/useRootRouteParams';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { useCoachingAccountId } from '../data/coachingAccount';
import { useGetCoachingClientPreview } from '../data/coachingReads';
import { CoachingGuideButton } from '../data/CoachingGuideButton';
import { useCoachingLiveQuery } from '../data/useCoachingSession';

const PICTURE = 40;
const MOST_PICTURES = 5;

/** A client's program, week by week. */
export function CoachProgramDaysScreen() {
  const { t } = useLocalization();
  const navigation = useRootStackNavigation();
  const accountId = useCoachingAccountId();
  const { clientId, programId } = useRootRouteParams<'CoachProgramDays'>();
  const { data, error, mutate } = useGetCoachingClientPreview(clientId, { query: useCoachingLiveQuery() });
  const preview = previewForAccount({ preview: data?.data, accountId, clientId, error });
  const program = preview?.programs?.find(({ workoutProgramId }) => workoutProgramId === programId);
  const isMine = program?.coachUserId === accountId;
  return (
    <ThemedBackground>
      <ScreenHeader
        title={program?.programTitle || t('Program')}
        right={<CoachingGuideButton topic="library" />}
      />
      <ScrollView contentContainerStyle={styles.page}>
        {program
          ? sortProgramWeeks(program.programWeeks).map(({ key, number, title, days }) => (
              <Section key={key} title={title ?? t('Week {week}', { week: number })}>
                {days.map((day, place) => (
                  <Day
                    key={day.workoutId ?? place}
                    day={day}
                    onPress={
                      isMine && day.workoutId && isActionableProgramDay(day)
                        ? () =>
                            navigation.navigate('EditWorkout', {
                              workoutId: day.workoutId ?? '',
                              coachingClientId: clientId,
                            })
                        : undefined
                    }
                  />
                ))}
              </Section>
            ))
          : !error && !data && [0, 1, 2].map((place) => <Bone key={place} height={84} borderRadius={16} />)}
        {!program && error && (
          <ErrorState title={t('This program could not be loaded')} onRetry={() => mutate()} />
        )}
        {!program && !error && data && (
          <EmptyState icon="calendar-outline" title={t('They no longer follow this program')} />
        )}
      </ScrollView>
      {program && isMine && (
        <BottomBar>
          <Button
            size="lg"
            icon="create-outline"
            title={t('Edit program')}
            onPress={() => navigation.navigate('EditProgram', { programId, coachingClientId: clientId })}
          />
        </BottomBar>
      )}
    </ThemedBackground>
  );
}

function Day({ day, onPress }: { day: Workout; onPress: (() => void) | undefined }) {
  const { t } = useLocalization();
  const exercises = getCountableWorkoutExercises(day.workoutData ?? []);
  const isWorkout = isActionableProgramDay(day);
  const count = exercises.length;
  return (
    <Card variant={isWorkout ? 'filled' : 'outline'} padding="p-3" onPress={onPress} style={styles.day}>
      <View style={styles.texts}>
        <Text variant="caption" color="textTertiary">
          {t('Day {n}', { n: day.dayNumber ?? 1 })}
        </Text>
        <Text variant={isWorkout ? 'h4' : 'label'} numberOfLines={1}>
          {programDayName(day, t)}
        </Text>
        {isWorkout && (
          <Text variant="bodySmall" color="textSecondary">
            {count === 1 ? t('1 exercise') : t('{count} exercises', { count })}
          </Text>
        )}
      </View>
      <View style={styles.pictures}>
        {exercises.slice(0, MOST_PICTURES).map((entry, place) => (
          <View key={`${entry.exerciseCode}-${place}`} style={place > 0 && styles.overlapping}>
            <EntryPicture lookup={getExerciseThumbLookup(entry)} size={PICTURE} />
          </View>
        ))}
      </View>
    </Card>
  );
}

const styles = StyleSheet.create({
  page: { ...pageColumn, gap: spacing.lg, paddingTop: spacing.sm, paddingBottom: spacing['2xl'] },
  day: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  texts: { flex: 1 },
  pictures: { flexDirection: 'row' },
  overlapping: { marginLeft: -10 },
});
