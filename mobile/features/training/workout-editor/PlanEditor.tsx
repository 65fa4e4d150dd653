/*
 * Lays out the editing page around one EntriesHolder: a sortable list of open exercise cards, a
 * bar below it and the in-app keyboard. PlanEditor puts the holder into context, and Editing,
 * mounted beneath it, builds the handlers that the cards call. Exercises and Footer both follow
 * the number of entries, so that the list, the empty state and the buttons change together. The
 * holder's purpose separates planning from correcting a log.
 */
import { type ComponentRef, type ReactNode, useMemo, useRef, useState } from 'react';
import { type ScrollView, StyleSheet, View } from 'react-native';
import { BottomBar } from '#/components/docked/BottomBar';
import { Button } from '#/components/kit/Button';
import { EmptyState } from '#/components/kit/EmptyState';
import { toast } from '#/components/toast/toast';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { pageColumn, spacing } from '#/components/type/tokens';
import {
  type EntriesHolder,
  EntriesHolderContext,
  useEntriesHolder,
} from '#/features/training/active-workout/EntriesHolder';
import {
  type ExerciseEditor,
  ExerciseEditorProvider,
} from '#/features/training/active-workout/ExerciseEditor';
import { useExercisePicker, usePickedExercises } from '#/features/training/active-workout/useExercisePicker';
import { useEntryKeys } from '#/features/training/active-workout/WorkoutEntries';
import { CorvantaKeyboard } from '#/components/amount-keyboard/CorvantaKeyboard';
import { CorvantaKeyboardProvider } from '#/components/amount-keyboard/CorvantaKeyboardProvider';
import { KeyboardSpacer } from '#/components/amount-keyboard/KeyboardSpacer';
import { useKeyboardAwareScroll } from '#/components/amount-keyboard/useKeyboardAwareScroll';
import { useWarmExerciseScreens } from '#/features/training/exercises/useWarmExerciseScreens';
import { renderOpenCard } from '#/features/training/set-table/OpenExerciseCard';
import { SortableExerciseList } from '#/features/training/workout-views/SortableExerciseList';
import { useLocalization } from '#/lib/localization/useLocalization';
import { createSetsEditor } from './editor/createSetsEditor';
import { CorvantaTourProvider } from '#/features/tours/guided-tours/CorvantaTourProvider';
import { TourAutoStart } from '#/features/tours/guided-tours/TourAutoStart';
import { groupExercisesTour } from '#/features/tours/guided-tours/tourRegistry';
import { TourZone } from '#/features/tours/guided-tours/TourZone';
import { GroupSheet } from './editor/GroupSheet';
import { VideoSheet } from './editor/VideoSheet';

interface PlanEditorProps {
  /**
   * Owned by the caller, which reads what was written from it when saving.
   */
  holder: EntriesHolder;
  /** Above the exercises, such as the workout's name. */
  header?: ReactNode;
  /** What ends the writing, beside the button for more exercises. */
  done: ReactNode;
}

/** Writes a workout's exercises and what their sets aim for, or corrects what was done. */
export const PlanEditor = ({ holder, ...props }: PlanEditorProps) => (
  <EntriesHolderContext value={holder}>
    <Editing {...props} />
  </EntriesHolderContext>
);

/**
 * Kept apart from PlanEditor because a component can't read a context that it provides itself.
 */
function Editing({ header, done }: Omit<PlanEditorProps, 'holder'>) {
  const holder = useEntriesHolder();
  const { t } = useLocalization();
  // Called without arguments to add, or with `replacingEntryKey` to exchange one entry.
  const openPicker = useExercisePicker();
  usePickedExercises();
  useWarmExerciseScreens();
  // The set handlers come from createSetsEditor, which is given a way to offer an undo: its `undo`
  // becomes the button of a toast. Replacing is added here, as it needs the exercise picker.
  const editor = useMemo<ExerciseEditor>(
    () => ({
      ...createSetsEditor(holder, (undo) =>
        toast.info(t('Exercise removed'), undefined, { label: t('Undo'), onPress: undo }),
      ),
      handleReplaceExercise: (replacingEntryKey) => openPicker({ replacingEntryKey }),
    }),
    [holder, openPicker, t],
  );
  const handlers = useRef(editor);
  return (
    <ExerciseEditorProvider handlersRef={handlers}>
      <CorvantaKeyboardProvider>
        <CorvantaTourProvider tour={groupExercisesTour}>
          <Exercises header={header} />
        </CorvantaTourProvider>
        <Footer onAdd={() => openPicker()} done={done} />
        <CorvantaKeyboard />
      </CorvantaKeyboardProvider>
    </ExerciseEditorProvider>
  );
}

/**
 * Shows the list with what stands above and below it, and holds whether the two sheets are open.
 * What is offered depends on the count: 0 shows the empty state, 1 has nothing to group, 2 or more
 * show the group button.
 */
function Exercises({ header }: { header: ReactNode }) {
  const { t } = useLocalization();
  const count = useEntryKeys().length;
  // "plan" asks for targets and offers a video; any other purpose asks for what was done and has
  // no video button.
  const { purpose } = useEntriesHolder();
  // While the group sheet is open the tour may not start by itself. It is enabled at exactly 2
  // exercises, the first count at which the group button exists.
  const [isGrouping, setIsGrouping] = useState(false);
  const [isAddingVideo, setIsAddingVideo] = useState(false);
  // Shared by the keyboard's scrolling and by the tour, which jumps to the end first because the
  // group button stands in the list's footer. The jump has no animation, so the tour needn't wait
  // for a scroll to finish.
  const scroll = useRef<ComponentRef<typeof ScrollView>>(null);
  const { onScroll } = useKeyboardAwareScroll(scroll);
  return (
    <>
      <SortableExerciseList
        ref={scroll}
        onScroll={onScroll}
        scrollEventThrottle={32}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={styles.page}
        renderCard={renderOpenCard}
        header={
          <View style={styles.header}>
            {header}
            {count === 0 && (
              <EmptyState
                icon="barbell-outline"
                title={t('No exercises yet')}
                message={
                  purpose === 'plan'
                    ? t('Add the first, and say what each set aims for.')
                    : t('Add what you did in this workout.')
                }
              />
            )}
          </View>
        }
        footer={
          <View style={styles.end}>
            {count > 1 && (
              <TourZone
                stepKey="group"
                name={t('Back to back')}
                description={t('Exercises that you do in turn go into a group, such as a superset.')}
              >
                <Button
                  variant="outline"
                  icon="layers-outline"
                  title={t('Group exercises')}
                  onPress={() => setIsGrouping(true)}
                />
              </TourZone>
            )}
            {purpose === 'plan' && (
              <Button
                variant="outline"
                icon="videocam-outline"
                title={t('Add a video')}
                onPress={() => setIsAddingVideo(true)}
              />
            )}
            <KeyboardSpacer />
          </View>
        }
      />
      <TourAutoStart
        tour={groupExercisesTour}
        enabled={count === 2 && !isGrouping}
        prepare={() => scroll.current?.scrollToEnd({ animated: false })}
      />
      <GroupSheet visible={isGrouping} onClose={() => setIsGrouping(false)} />
      <VideoSheet visible={isAddingVideo} onClose={() => setIsAddingVideo(false)} />
    </>
  );
}

/**
 * Stands outside the scrolling list, so it stays in view. While there are no exercises, adding is
 * the sole button and `done` isn't drawn, so an empty workout offers no way to save here. From the
 * first exercise on, both share the row.
 */
function Footer({ onAdd, done }: { onAdd: () => void; done: ReactNode }) {
  const { t } = useLocalization();
  const { background, borderLight } = useThemeColors();
  const isEmpty = useEntryKeys().length === 0;
  return (
    <View style={{ backgroundColor: background, borderTopColor: borderLight, borderTopWidth: 1 }}>
      <BottomBar row>
        {isEmpty ? (
          <Button flex={1} size="lg" icon="add" title={t('Add exercises')} onPress={onAdd} />
        ) : (
          <>
            <Button
              flex={1}
              size="lg"
              variant="secondary"
              icon="add"
              title={t('Exercise')}
              accessibilityLabel={t('Add exercises')}
              onPress={onAdd}
            />
            {done}
          </>
        )}
      </BottomBar>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { ...pageColumn, paddingTop: spacing.sm, paddingBottom: spacing['2xl'] },
  header: { gap: spacing.md, paddingBottom: spacing.md },
  end: { alignItems: 'center', gap: spacing.md, paddingTop: spacing.lg },
});
