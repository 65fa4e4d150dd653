import { OPTIM_GOAL_SET_SHAPES } from '@corvanta/shared/src/training/optim/workoutFromOptim';
import { phrase } from '@corvanta/shared/src/localization/phrase';
import { type OptimGoal, optimGoalFromFitnessGoals } from '@corvanta/shared/src/training/progression/goals';
import type { OptimSplit } from '@corvanta/shared/src/training/optim/types';
import type { WorkoutWishes } from '@corvanta/shared/src/training/optim/workoutWishes';
import { StyleSheet, View } from 'react-native';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useAuth } from '#/lib/session/useAuth';
import { useIsAdmin } from '#/lib/session/useIsAdmin';
import { useExternalStore } from '#/lib/stores/useExternalStore';
import { workoutWishes } from '#/features/training/workout-wishes/workoutWishesStore';
import { ChoiceRow } from './ChoiceRow';
import { LabLinks } from './LabLinks';
import { SessionChoices } from './SessionChoices';
import { SplitChoice } from './SplitChoice';

const MINUTES = [20, 30, 45, 60, 75, 90];
const GOALS: readonly { value: OptimGoal; label: ReturnType<typeof phrase> }[] = [
  { value: 'strength', label: phrase('Strength') },
  { value: 'bodybuilding', label: phrase('Muscle') },
  { value: 'general', label: phrase('Fitness') },
  { value: 'muscleTone', label: phrase('Tone') },
  { value: 'powerlifting', label: phrase('Powerlifting') },
  { value: 'olympic', label: phrase('Olympic lifting') },
];

interface SetupStepProps {
  split: OptimSplit;
  onChangeSplit: (split: OptimSplit) => void;
}

/** The choices that a workout is made from. They are kept for the next ones. */
export function SetupStep({ split, onChangeSplit }: SetupStepProps) {
  const { t } = useLocalization();
  const isAdmin = useIsAdmin();
  const wishes = useExternalStore(workoutWishes);
  const { fitnessGoals } = useAuth().authData?.userInfo.userPrivateMeta ?? {};
  const goal = wishes.goal ?? optimGoalFromFitnessGoals(fitnessGoals);
  const change = (wish: Partial<WorkoutWishes>) => workoutWishes.update((now) => ({ ...now, ...wish }));
  return (
    <>
      <SplitChoice split={split} onChange={onChangeSplit} />
      <SessionChoices minutes={MINUTES} wishes={wishes} onChange={change}>
        <View style={styles.goal}>
          <ChoiceRow
            label={t('Goal')}
            options={GOALS.map(({ value, label }) => ({ value, label: t(label) }))}
            value={goal}
            onChange={(chosen) => change({ goal: chosen })}
          />
          <Text variant="bodySmall" color="textSecondary">
            {t(OPTIM_GOAL_SET_SHAPES[goal])}
          </Text>
        </View>
      </SessionChoices>
      {isAdmin && <LabLinks />}
    </>
  );
}

const styles = StyleSheet.create({ goal: { gap: spacing.sm } });
