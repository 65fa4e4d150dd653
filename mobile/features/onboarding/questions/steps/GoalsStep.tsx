import { phraseFromData } from '@corvanta/shared/src/localization/phrase';
import { StyleSheet, View } from 'react-native';
import { Image } from '#/components/image/Image';
import { spacing } from '#/components/type/tokens';
import { mascotFor } from '#/features/account/physiology/mascotFor';
import { useLocalization } from '#/lib/localization/useLocalization';
import { GOAL_JUST_EXPLORING, GOALS, toggleGoal } from '../../draft/onboardingDraft';
import { PictureCard } from '../../kit/PictureCard';
import { FITNESS_GOAL_ART } from '../../pictures/goalPictures.table';
import type { StepProps } from '../StepProps';

/** What a person trains for: as many goals as they like. */
export function GoalsStep({ draft, onChangeDraft }: StepProps) {
  const { t } = useLocalization();
  const pictures = FITNESS_GOAL_ART[mascotFor(draft.gender)];
  return (
    <View role="group" accessibilityLabel={t('Goals')} style={styles.goals}>
      {GOALS.filter((goal) => goal !== GOAL_JUST_EXPLORING).map((goal) => (
        <PictureCard
          key={goal}
          role="checkbox"
          picture={<Image source={pictures[goal] ?? null} style={styles.picture} />}
          label={t(phraseFromData(goal))}
          selected={draft.fitnessGoals.includes(goal)}
          onPress={() => onChangeDraft({ fitnessGoals: toggleGoal(draft.fitnessGoals, goal) })}
          style={styles.goal}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  goals: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.md },
  goal: { flexGrow: 1, flexBasis: '40%', maxWidth: 340 },
  picture: { width: 104, height: 104 },
});
