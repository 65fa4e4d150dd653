import { phraseFromData } from '@corvanta/shared/src/localization/phrase';
import { progressionDefaultRepRange } from '@corvanta/shared/src/training/progression/goals';
import { parseYmd } from '@corvanta/shared/src/utils/localDay';
import { StyleSheet, View } from 'react-native';
import { LiveRegion } from '#/components/feedback/LiveRegion';
import { Image } from '#/components/image/Image';
import { RichText } from '#/components/text-renderers/RichText';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { spacing } from '#/components/type/tokens';
import { mascotFor } from '#/features/account/physiology/mascotFor';
import { useToday } from '#/hooks/useToday';
import { useLocalization } from '#/lib/localization/useLocalization';
import { toggleGoal } from '../../draft/onboardingDraft';
import { PictureCard } from '../../kit/PictureCard';
import { TickerText } from '../../kit/TickerText';
import { FITNESS_GOAL_ART } from '../../pictures/goalPictures.table';
import { offeredGoals } from '../offeredGoals';
import type { StepProps } from '../StepProps';

/** What a person trains for: as many goals as they like. */
export function GoalsStep({ draft, onChangeDraft }: StepProps) {
  const { t } = useLocalization();
  const { textSecondary } = useThemeColors();
  const pictures = FITNESS_GOAL_ART[mascotFor(draft.gender)];
  const goals = offeredGoals(draft, parseYmd(useToday()));
  const [least, most] = progressionDefaultRepRange(draft.fitnessGoals);
  return (
    <View style={styles.step}>
      <View role="group" accessibilityLabel={t('Goals')} style={styles.goals}>
        {goals.map((goal) => (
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
      <LiveRegion style={styles.meaning}>
        {draft.fitnessGoals.length > 0 && (
          <TickerText value={least}>
            <RichText style={[styles.line, { color: textSecondary }]}>
              {t('So your sets have **{least} to {most}** repetitions.', { least, most })}
            </RichText>
          </TickerText>
        )}
      </LiveRegion>
    </View>
  );
}

const styles = StyleSheet.create({
  step: { gap: spacing.md },
  meaning: { minHeight: 22 },
  line: { textAlign: 'center' },
  goals: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.md },
  goal: { flexGrow: 1, flexBasis: '40%', maxWidth: 340 },
  picture: { width: 104, height: 104 },
});
