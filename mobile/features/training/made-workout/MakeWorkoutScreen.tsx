import { phrase } from '@corvanta/shared/src/localization/phrase';
import type { OptimSplit } from '@corvanta/shared/src/optim/types';
import type { WorkoutWishes } from '@corvanta/shared/src/optim/workoutWishes';
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ScreenHeader } from '#/components/header/ScreenHeader';
import { Bone } from '#/components/kit/Bone';
import { Button } from '#/components/kit/Button';
import { EmptyState } from '#/components/kit/EmptyState';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Text } from '#/components/type/Text';
import { pageColumn, spacing } from '#/components/type/tokens';
import { openStartedWorkout } from '#/features/training/start-workout/openStartedWorkout';
import { StartDialogs } from '#/features/training/start-workout/StartDialogs';
import { useStartWorkoutFromTemplate } from '#/features/training/start-workout/useStartWorkoutFromTemplate';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useExternalStore } from '#/lib/stores/useExternalStore';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { ChoiceRow } from './ChoiceRow';
import { MadeExercises } from './MadeExercises';
import { NOTICE_TEXTS } from './noticeTexts';
import { SessionChoices } from './SessionChoices';
import { useMadeWorkout } from './useMadeWorkout';
import { workoutWishes } from './workoutWishesStore';

const MINUTES = [20, 30, 45, 60, 75, 90];
const GOALS = [
  { value: 'strength', label: phrase('Strength') },
  { value: 'bodybuilding', label: phrase('Muscle') },
  { value: 'general', label: phrase('Fitness') },
  { value: 'muscleTone', label: phrase('Tone') },
] as const;

/** Makes a workout from the person's wishes. Each choice shows at once what comes of it. */
export function MakeWorkoutScreen() {
  const { t } = useLocalization();
  const { background } = useThemeColors();
  const { bottom } = useSafeAreaInsets();
  const navigation = useRootStackNavigation();
  const wishes = useExternalStore(workoutWishes);
  const [split, setSplit] = useState<OptimSplit>('fresh');
  const [variation, setVariation] = useState(0);
  const { made, isMaking } = useMadeWorkout({ split, variation });
  const { startWorkoutFromTemplate, isStarting, ...dialogs } = useStartWorkoutFromTemplate({
    onStarted: () => openStartedWorkout(navigation),
  });
  const change = (wish: Partial<WorkoutWishes>) => void workoutWishes.update((now) => ({ ...now, ...wish }));
  const entries = made?.workout.workoutData ?? [];

  return (
    <View style={[styles.screen, { backgroundColor: background }]}>
      <ScreenHeader title={t('Make a workout')} />
      <ScrollView contentContainerStyle={styles.page}>
        <SessionChoices
          minutes={MINUTES}
          wishes={wishes}
          onChange={change}
          split={split}
          onChangeSplit={setSplit}
        >
          <ChoiceRow
            label={t('Goal')}
            options={GOALS.map(({ value, label }) => ({ value, label: t(label) }))}
            value={wishes.goal ?? 'general'}
            onChange={(goal) =>
              change({ goal: goal === 'powerlifting' || goal === 'olympic' ? 'general' : goal })
            }
          />
        </SessionChoices>
        {made && entries.length > 0 && (
          <View style={styles.result}>
            <View>
              <Text variant="h2">{made.workout.workoutTitle}</Text>
              <Text color="textSecondary">{t('About {minutes} minutes', { minutes: made.minutes })}</Text>
            </View>
            {made.notices.map((notice) => (
              <Text key={notice} variant="bodySmall" color="textSecondary">
                {t(NOTICE_TEXTS[notice])}
              </Text>
            ))}
            <MadeExercises entries={entries} insights={made.insights} />
            <Button
              variant="secondary"
              icon="shuffle"
              title={t('Another one')}
              onPress={() => setVariation(variation + 1)}
            />
          </View>
        )}
        {made && entries.length === 0 && (
          <EmptyState
            icon="barbell-outline"
            title={t('No exercises matched')}
            message={t('Choose more equipment or another part of the body.')}
          />
        )}
        {!made && <Bone height={200} />}
      </ScrollView>
      <View style={[styles.footer, { paddingBottom: bottom + spacing.lg }]}>
        <Button
          size="lg"
          icon="play"
          title={t('Start workout')}
          disabled={entries.length === 0 || isMaking}
          loading={isStarting}
          onPress={() => made && void startWorkoutFromTemplate(made.workout)}
        />
      </View>
      <StartDialogs {...dialogs} />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  page: { ...pageColumn, gap: spacing.lg, paddingVertical: spacing.md },
  result: { gap: spacing.md, marginTop: spacing.md },
  footer: { ...pageColumn, paddingTop: spacing.sm },
});
