import { getExerciseDisplayName } from '@corvanta/shared/src/training/workout/entryMedia';
import { StyleSheet, View } from 'react-native';
import { IconHitboxButton } from '#/components/press/IconHitboxButton';
import { useReducedMotion } from '#/hooks/useReducedMotion';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useEntryPart } from '#/features/training/active-workout/WorkoutEntries';
import { useLocalization } from '#/lib/localization/useLocalization';
import { haveSameItems } from '#/utils/haveSameItems';
import { SetBarSegment } from './SetBarSegment';
import { SetProgressRing } from './SetProgressRing';

/** The exercise in front, in large type, and how many of its sets are done. */
export function FocusHeading({ entryKey, onOpenMenu }: { entryKey: string; onOpenMenu: () => void }) {
  const { t } = useLocalization();
  const { border } = useThemeColors();
  const reducedMotion = useReducedMotion();
  const name = useEntryPart(entryKey, (entry) => entry && getExerciseDisplayName(entry, t));
  const sets = useEntryPart(
    entryKey,
    (entry) => (entry?.exerciseData ?? []).map((set) => set.setCompleted === true),
    haveSameItems,
  );
  return (
    <View style={styles.heading}>
      <View style={styles.row}>
        <Text variant="h2" numberOfLines={3} style={styles.name}>
          {name}
        </Text>
        <SetProgressRing sets={sets} size={44} />
        <IconHitboxButton accessibilityLabel={t('Exercise options')} onPress={onOpenMenu} style={styles.menu}>
          <Icon name="ellipsis-horizontal" size={22} color="textSecondary" />
        </IconHitboxButton>
      </View>
      <View aria-hidden style={styles.bar}>
        {sets.map((isDone, index) => (
          <SetBarSegment
            key={index}
            progress={isDone ? 1 : 0}
            trackColor={border}
            reducedMotion={reducedMotion}
          />
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  heading: { gap: spacing.sm },
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  name: { flex: 1 },
  menu: { width: 36, height: 44 },
  bar: { flexDirection: 'row', gap: spacing.xs },
});
