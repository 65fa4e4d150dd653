/*
 * Draws the top of a card: picture, name, a summary of the sets, and the button for the options
 * menu. Folding is owned by the parent, which passes the state in and gets the tap back. A folded
 * card shows its prescription above the set lines, an open one only the lines, and an open card of
 * a plan neither. Each part reads its own slice of the entry, so that an edit redraws as little as
 * possible.
 */
import { getExerciseThumbLookup, nameEntry } from '@corvanta/shared/src/training/workout/entryMedia';
import { StyleSheet, View } from 'react-native';
import { IconHitboxButton } from '#/components/press/IconHitboxButton';
import { PressableOpacity } from '#/components/press/PressableOpacity';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useEntryPart } from '#/features/training/active-workout/WorkoutEntries';
import { EntryPicture } from '#/components/thumbnails/EntryPicture';
import { useLocalization } from '#/lib/localization/useLocalization';
import { haveSameFields } from '#/utils/haveSameItems';
import type { CardFacts } from '../setRowFacts';
import { PrescriptionLine } from '../PrescriptionLine';
import { SetLineIndicators } from './SetLineIndicators';

interface CardHeaderProps {
  card: CardFacts;
  isCollapsed: boolean;
  /**
   * Undefined turns the press off, and the title is then plain content.
   */
  onToggle: (() => void) | undefined;
  /**
   * Undefined leaves the menu button out altogether.
   */
  onOpenMenu: (() => void) | undefined;
}

/** The exercise and how far it is. A tap folds the card. */
export function CardHeader({ card, isCollapsed, onToggle, onOpenMenu }: CardHeaderProps) {
  const { t } = useLocalization();
  const colors = useThemeColors();
  // The picture's lookup fields are spread flat beside name and isPending so that haveSameFields
  // can compare them one by one; a nested lookup object would be new at every read. The rest
  // pattern gathers them again for EntryPicture. With no entry the lookup is empty and the name
  // undefined.
  const { name, isPending, ...lookup } = useEntryPart(
    card.entryKey,
    (entry) => ({
      ...(entry && getExerciseThumbLookup(entry)),
      name: entry && nameEntry(entry, t),
      isPending: entry?.exerciseThumbnailPending === true,
    }),
    haveSameFields,
  );
  return (
    <View style={styles.header}>
      <PressableOpacity
        accessibilityState={{ expanded: !isCollapsed }}
        disabled={!onToggle}
        haptic="selection"
        onPress={onToggle}
        style={styles.title}
      >
        <EntryPicture lookup={lookup} pending={isPending} size={44} />
        <View style={styles.texts}>
          <Text variant="h4" numberOfLines={2}>
            {name}
          </Text>
          {isCollapsed ? (
            <Prescription card={card} />
          ) : (
            card.purpose !== 'plan' && <SetLines entryKey={card.entryKey} />
          )}
        </View>
      </PressableOpacity>
      {onOpenMenu && (
        <IconHitboxButton accessibilityLabel={t('Exercise options')} onPress={onOpenMenu} style={styles.menu}>
          <Icon name="ellipsis-horizontal" size={22} color={colors.textSecondary} />
        </IconHitboxButton>
      )}
    </View>
  );
}

function SetLines({ entryKey }: { entryKey: string }) {
  const colors = useThemeColors();
  // Only the done flags are compared, since the lines show nothing else. Typing a weight leaves
  // [true, false] as it was and draws nothing, while completing the second set gives [true, true]
  // and does.
  const sets = useEntryPart(
    entryKey,
    (entry) => entry?.exerciseData ?? [],
    (a, b) => haveSameFields(a.map(isDone), b.map(isDone)),
  );
  return <SetLineIndicators sets={sets} colors={colors} />;
}

const isDone = ({ setCompleted }: { setCompleted?: boolean }) => setCompleted === true;

function Prescription({ card: { entryKey, measurementSystem } }: { card: CardFacts }) {
  const colors = useThemeColors();
  // No done-only comparison here, because the prescription also depends on the values of the sets.
  // The empty fallback stands outside the selector, which would otherwise return a new array at
  // every read.
  const sets = useEntryPart(entryKey, (entry) => entry?.exerciseData);
  return (
    <View style={styles.folded}>
      <PrescriptionLine sets={sets ?? []} {...{ measurementSystem, colors }} />
      <SetLineIndicators sets={sets ?? []} colors={colors} />
    </View>
  );
}

const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  title: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  texts: { flex: 1, gap: spacing.xs },
  folded: { gap: spacing.xs },
  menu: { width: 36, height: 36 },
});
