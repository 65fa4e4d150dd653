/*
 * Draws the strip under a card's sets: the tempo if there is one, the note field, and a row of
 * buttons. Values are read from the live entry by its key and edits go out through the editor, so
 * typed text comes back as the new notes value and is not kept here. The one piece of local state
 * says whether a note is being written; it swaps the note button for the field and is cleared when
 * the field loses focus. Changing the rest is left to the parent.
 */
import { formatDuration } from '@corvanta/shared/src/training/measurements/measurementDuration';
import { getExerciseRestLabel } from '@corvanta/shared/src/training/workout/intervalTargets';
import { getExerciseRestSeconds } from '@corvanta/shared/src/training/workout/sets/setRest';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { NativeTextInput } from '#/components/inputs/NativeTextInput';
import { PressableScale } from '#/components/press/PressableScale';
import { useMobileTheme } from '#/components/theme/useMobileTheme';
import { Icon, type IconName } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing, typography } from '#/components/type/tokens';
import { useExerciseEditor } from '#/features/training/active-workout/ExerciseEditor';
import { useEntryPart } from '#/features/training/active-workout/WorkoutEntries';
import { useDismissKeyboardIfOpen } from '#/components/amount-keyboard/useCorvantaKeyboard';
import { useLocalization } from '#/lib/localization/useLocalization';
import { haveSameFields } from '#/utils/haveSameItems';
import type { CardFacts } from '../setRowFacts';
import { TouchTarget } from '../TouchTarget';
import { useIsVideoOnlyExercise } from './useIsVideoOnlyExercise';

interface CardFooterProps {
  card: CardFacts;
  /**
   * Called on a tap on the rest. The footer neither opens a picker nor writes a new rest itself.
   */
  onChangeRest: () => void;
}

/** Below the sets: buttons for another set, the rest between sets, and a note. */
export function CardFooter({ card, onChangeRest }: CardFooterProps) {
  const { entryKey, exerciseCode, editable, purpose } = card;
  const { t } = useLocalization();
  const editor = useExerciseEditor();
  // A missing entry and a missing note both read as '', so the tests for an empty note below need
  // no null check.
  const notes = useEntryPart(entryKey, (entry) => entry?.exerciseNotes ?? '');
  const tempo = useEntryPart(entryKey, (entry) => entry?.exerciseTempo ?? '');
  // The selector builds a new object at every read, so its two fields are compared and not the
  // object itself. Without haveSameFields an unrelated edit to the entry would count as a change
  // of rest.
  const rest = useEntryPart(
    entryKey,
    (entry) => ({ seconds: getExerciseRestSeconds(entry), label: getExerciseRestLabel(entry) }),
    haveSameFields,
  );
  // Hides the buttons for sets and rest. The note button doesn't depend on it, so a video can
  // still get a note.
  const isVideoOnly = useIsVideoOnlyExercise(exerciseCode);
  // Needed because an empty note draws no field. With notes at '' a tap on the button sets this to
  // true and the field mounts with autoFocus. Blur sets it back to false: the field stays if there
  // is text by then, and otherwise gives way to the button.
  const [isWriting, setWriting] = useState(false);
  // A label from the entry takes the place of the word Rest, and zero seconds read as off. With no
  // label and 0 seconds the text is "Rest off" before translation. The accessibility label is
  // built from the same text.
  const restText = `${rest.label ?? t('Rest')} ${rest.seconds > 0 ? formatDuration(rest.seconds) : t('off')}`;

  return (
    <View style={styles.footer}>
      {tempo !== '' && (
        <Text variant="bodySmall" color="textSecondary">
          {t('Tempo {tempo}', { tempo })}
        </Text>
      )}
      {(isWriting || notes !== '') && (
        <Notes
          notes={notes}
          editable={editable}
          autoFocus={isWriting}
          onChange={(text) => editor?.handleUpdateNotes(entryKey, text)}
          onDone={() => setWriting(false)}
        />
      )}
      <View style={styles.row}>
        {editable && !isVideoOnly && (
          <FooterButton
            icon="add"
            label={t('Add set')}
            isWide
            onPress={() => editor?.handleAddSet(entryKey)}
          />
        )}
        {editable && !isVideoOnly && purpose !== 'correction' && (
          <TouchTarget
            accessibilityLabel={t('{rest}, change it', { rest: restText })}
            haptic="selection"
            hitSlop={{ top: 0, bottom: 0, left: 2, right: 2 }}
            onPress={onChangeRest}
            style={styles.rest}
          >
            <Icon name="timer-outline" size={15} color="textTertiary" />
            <Text variant="caption" color="textSecondary" style={styles.time}>
              {restText}
            </Text>
          </TouchTarget>
        )}
        {editable && notes === '' && !isWriting && (
          <FooterButton icon="create-outline" label={t('Note')} onPress={() => setWriting(true)} />
        )}
      </View>
    </View>
  );
}

interface FooterButtonProps {
  icon: IconName;
  label: string;
  /**
   * Shows the label and lets the button fill the free width of the row. Without it only the icon
   * is drawn, and the label is left to screen readers.
   */
  isWide?: boolean;
  onPress: () => void;
}

function FooterButton({ icon, label, isWide = false, onPress }: FooterButtonProps) {
  const { colors, themeShape } = useMobileTheme();
  return (
    <PressableScale
      accessibilityRole="button"
      accessibilityLabel={label}
      haptic="light"
      onPress={onPress}
      style={[
        styles.button,
        isWide && styles.wide,
        { backgroundColor: colors.surface, borderRadius: themeShape.radii.md },
      ]}
    >
      <Icon name={icon} size={18} color="textSecondary" />
      {isWide && (
        <Text variant="label" color="textSecondary">
          {label}
        </Text>
      )}
    </PressableScale>
  );
}

interface NotesProps {
  notes: string;
  editable: boolean;
  autoFocus: boolean;
  onChange: (notes: string) => void;
  onDone: () => void;
}

function Notes({ notes, editable, autoFocus, onChange, onDone }: NotesProps) {
  const { t } = useLocalization();
  const { colors, themeShape } = useMobileTheme();
  // Runs when the field gains focus, because this field types with the system keyboard and the
  // other one must not stay open along with it.
  const closeKeyboard = useDismissKeyboardIfOpen();
  return (
    <NativeTextInput
      accessibilityLabel={t('Notes')}
      placeholder={t('Seat height, grip, how it felt …')}
      placeholderTextColor={colors.textTertiary}
      value={notes}
      onChangeText={onChange}
      editable={editable}
      autoFocus={autoFocus}
      onFocus={closeKeyboard}
      onBlur={onDone}
      multiline
      style={[
        styles.notes,
        { color: colors.textSecondary, backgroundColor: colors.surface, borderRadius: themeShape.radii.md },
      ]}
    />
  );
}

const styles = StyleSheet.create({
  footer: { gap: spacing.sm, paddingTop: spacing.sm },
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  button: {
    minWidth: 44,
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacing.sm,
  },
  wide: { flex: 1 },
  rest: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.xs,
    minHeight: 44,
    paddingHorizontal: spacing.xs,
  },
  time: { fontVariant: ['tabular-nums'] },
  notes: {
    ...typography.body,
    paddingHorizontal: spacing.md,
    paddingVertical: spacing.sm,
  },
});
