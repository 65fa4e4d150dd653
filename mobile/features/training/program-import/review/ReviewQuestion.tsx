import type { ReviewStep } from '@corvanta/shared/src/program-import/reviewSession';
import { StyleSheet, View } from 'react-native';
import { PressableScale } from '#/components/press/PressableScale';
import { useMobileTheme } from '#/components/theme/useMobileTheme';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';

interface ReviewQuestionProps {
  step: ReviewStep;
  number: number;
  count: number;
  selectedId: string | undefined;
  onSelect: (candidateId: string) => void;
}

/** One thing that the source leaves open, with what it can mean. */
export function ReviewQuestion({ step, number, count, selectedId, onSelect }: ReviewQuestionProps) {
  const { t } = useLocalization();
  const question = t(step.question);
  const place = step.place.map((part) => t(part)).join(' · ');
  return (
    <View style={styles.question}>
      <View style={styles.texts}>
        {count > 1 && (
          <Text variant="label" color="textSecondary">
            {t('Question {number} of {count}', { number, count })}
          </Text>
        )}
        <Text variant="h2">{question}</Text>
        {(place || step.note) && <Text color="textSecondary">{step.note ? t(step.note) : place}</Text>}
      </View>
      <View role="radiogroup" accessibilityLabel={question} style={styles.options}>
        {step.options.map(({ candidateId, label, detail }) => (
          <OptionCard
            key={candidateId}
            label={t(label)}
            detail={detail && t(detail)}
            isSelected={candidateId === selectedId}
            onPress={() => onSelect(candidateId)}
          />
        ))}
      </View>
    </View>
  );
}

interface OptionCardProps {
  label: string;
  detail: string | null;
  isSelected: boolean;
  onPress: () => void;
}

function OptionCard({ label, detail, isSelected, onPress }: OptionCardProps) {
  const { colors, themeShape } = useMobileTheme();
  return (
    <PressableScale
      accessibilityRole="radio"
      accessibilityState={{ checked: isSelected }}
      onPress={onPress}
      style={[
        styles.card,
        {
          borderRadius: themeShape.radii.lg,
          backgroundColor: isSelected ? colors.surface : colors.background,
          borderColor: isSelected ? colors.primary : colors.borderLight,
        },
      ]}
    >
      <View style={styles.optionTexts}>
        <Text variant="h4">{label}</Text>
        {detail && (
          <Text variant="bodySmall" color="textSecondary">
            {detail}
          </Text>
        )}
      </View>
      <Icon
        name={isSelected ? 'checkmark-circle' : 'ellipse-outline'}
        size={24}
        color={isSelected ? 'primary' : 'textTertiary'}
      />
    </PressableScale>
  );
}

const styles = StyleSheet.create({
  question: { gap: spacing.xl },
  texts: { gap: spacing.sm },
  options: { gap: spacing.md },
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    minHeight: 72,
    padding: spacing.lg,
    borderWidth: 1.5,
  },
  optionTexts: { flex: 1, gap: 2 },
});
