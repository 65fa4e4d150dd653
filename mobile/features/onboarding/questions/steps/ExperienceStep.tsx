import { StyleSheet, View } from 'react-native';
import { Image } from '#/components/image/Image';
import { spacing } from '#/components/type/tokens';
import { mascotFor } from '#/features/account/physiology/mascotFor';
import { useLocalization } from '#/lib/localization/useLocalization';
import { EXPERIENCE_LEVELS } from '../../draft/onboardingDraft';
import { ExperienceLevelCard } from '../../kit/ExperienceLevelCard';
import { LEVEL_ART } from '../../pictures/levelPictures.table';
import type { QuickStepProps } from '../StepProps';

/** How long a person has trained. */
export function ExperienceStep({ draft, onChangeDraft, onAnswered }: QuickStepProps) {
  const { t } = useLocalization();
  const pictures = LEVEL_ART[mascotFor(draft.gender)];
  return (
    <View role="radiogroup" accessibilityLabel={t('Experience')} style={styles.levels}>
      {EXPERIENCE_LEVELS.map((option) => (
        <ExperienceLevelCard
          key={option.level}
          option={option}
          picture={<Image source={pictures[option.level] ?? null} style={styles.picture} />}
          selected={draft.experienceLevel === option.level}
          onPress={() => {
            onChangeDraft({ experienceLevel: option.level });
            onAnswered();
          }}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  levels: { gap: spacing.md },
  picture: { width: 84, height: 84 },
});
