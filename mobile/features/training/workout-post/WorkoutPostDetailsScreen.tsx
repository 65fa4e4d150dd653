import { StyleSheet, View } from 'react-native';
import { LoadingSpinner } from '#/components/feedback/LoadingSpinner';
import { ScreenHeader } from '#/components/header/ScreenHeader';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { CorvantaTourProvider } from '#/features/tours/guided-tours/CorvantaTourProvider';
import { workoutPostDetailsTour } from '#/features/tours/guided-tours/tourRegistry';
import { AbsentWorkout } from '#/features/training/workout-summary/AbsentWorkout';
import { useLocalWorkout } from '#/hooks/records/useLocalWorkoutRow';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useRootRouteParams } from '#/shell/navigation/useRootRouteParams';
import { PostForm } from './screen/PostForm';

/** A finished workout's title, text, photos and readers: right after it, or again later. */
export function WorkoutPostDetailsScreen() {
  const { t } = useLocalization();
  const { background } = useThemeColors();
  const { workoutId, isEdit = false } = useRootRouteParams<'WorkoutPostDetails'>();
  const workout = useLocalWorkout(workoutId);
  return (
    <CorvantaTourProvider tour={workoutPostDetailsTour}>
      <View style={[styles.screen, { backgroundColor: background }]}>
        <ScreenHeader title={isEdit ? t('Edit workout') : t('Your workout')} />
        {workout ? (
          <PostForm key={workoutId} workout={workout} isEdit={isEdit} />
        ) : (
          <AbsentWorkout workoutId={workoutId}>
            <LoadingSpinner />
          </AbsentWorkout>
        )}
      </View>
    </CorvantaTourProvider>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1 } });
