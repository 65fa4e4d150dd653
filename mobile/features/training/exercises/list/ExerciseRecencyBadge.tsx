/*
 * Draws a small pill that marks an exercise as new or updated, or draws nothing. The decision is
 * left to getExerciseRecency, which gets both dates; this component just maps its answer to words
 * and colours.
 */
import { StyleSheet } from 'react-native';
import { getExerciseRecency } from '#/db/exercises/exerciseRecency';
import { ThemedPill } from '#/components/pill/ThemedPill';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';

interface ExerciseRecencyBadgeProps {
  createdAt?: string | null | undefined;
  updatedAt?: string | null | undefined;
}

/** Tells that an exercise is new to the catalogue, or was changed lately. */
export function ExerciseRecencyBadge({ createdAt, updatedAt }: ExerciseRecencyBadgeProps) {
  const { t } = useLocalization();
  const { primaryButton, onPrimaryButton, border, textSecondary, card } = useThemeColors();
  const recency = getExerciseRecency({ createdAt, updatedAt });
  // Comes after the hooks, which have to run in the same order on each render.
  if (!recency) return null;
  // Any recency other than 'new' is labelled as updated. New gets the filled button colours,
  // updated the quieter card with a border.
  const isNew = recency === 'new';
  return (
    <ThemedPill
      style={[
        styles.badge,
        { backgroundColor: isNew ? primaryButton : card, borderColor: isNew ? primaryButton : border },
      ]}
    >
      <Text variant="tabLabel" color={isNew ? onPrimaryButton : textSecondary} style={styles.label}>
        {t(isNew ? 'New' : 'Updated')}
      </Text>
    </ThemedPill>
  );
}

const styles = StyleSheet.create({
  badge: { paddingHorizontal: spacing.sm, paddingVertical: 1, borderWidth: 1 },
  label: { textTransform: 'uppercase' },
});
