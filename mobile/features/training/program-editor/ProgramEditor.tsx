import type { ProgressionEnrollment } from '@corvanta/shared/src/training/programs/progression/progressionEnrollment';
import { PROGRAM_EXPERIENCE_LEVELS } from '@corvanta/shared/src/training/programs/programLabels';
import type { WorkoutProgram } from '@corvanta/shared/src/training/programs/WorkoutProgram';
import { type ReactNode, useEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { AlertDialog } from '#/components/dialog/AlertDialog';
import { ConfirmDialog } from '#/components/dialog/ConfirmDialog';
import { useAlertDialog } from '#/components/dialog/useAlertDialog';
import { BottomBar } from '#/components/docked/BottomBar';
import { ScreenHeader } from '#/components/header/ScreenHeader';
import { Chip } from '#/components/inputs/Chip';
import { ChipScroll } from '#/components/inputs/ChipScroll';
import { Button } from '#/components/kit/Button';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { toast } from '#/components/toast/toast';
import { pageColumn, spacing } from '#/components/type/tokens';
import { GrowingInput } from '#/features/training/workout-editor/GrowingInput';
import { useKeptDraft } from '#/features/training/workout-editor/keptDraft';
import { useSubmitGuard } from '#/hooks/useSubmitGuard';
import { useFetchAhead } from '#/hooks/useFetchAhead';
import { useUnsavedChangesGuard } from '#/hooks/useUnsavedChangesGuard';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useExternalStore } from '#/lib/stores/useExternalStore';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';
import { changeDraft, hasUnsavedChanges, openProgram, openPrograms, type ProgramDraft } from './openPrograms';
import { toKeptName } from './keptProgram';
import { saveOverNewest } from './save/saveOverNewest';
import type { ReadProgram } from './save/takeOverNewest';
import type { SaveProgram } from './save/saveDraft';
import { ProgramWeeks } from './weeks/ProgramWeeks';

interface ProgramEditorProps {
  /** Names the draft to the screens above this one. */
  name: string;
  title: string;
  /** The program as it was when the editor opened. */
  program: WorkoutProgram;
  enrollment: ProgressionEnrollment;
  /** What was written and not saved when the app was closed. */
  kept?: ProgramDraft | undefined;
  save: SaveProgram;
  /** Where the program is read anew when somebody else has changed it, unless it is the person's own. */
  readProgram?: ReadProgram | undefined;
  /** Why it couldn't be saved, where the server says so. */
  describeFailure?: ((failure: unknown, fallback: string) => string) | undefined;
  /** What is told once it is saved. */
  savedNote: string;
  /** Whether `save` keeps for whom the program is. */
  hasLevel?: boolean;
  /** Actions at the header's end. */
  right?: ReactNode;
}

/** Writes a program: its name, what it is about, and its weeks. Nothing leaves the device until it is saved. */
export function ProgramEditor({
  name,
  title,
  program,
  enrollment,
  kept,
  save,
  readProgram,
  describeFailure = (_failure, fallback) => fallback,
  savedNote,
  hasLevel = true,
  right,
}: ProgramEditorProps) {
  const { t } = useLocalization();
  const { background } = useThemeColors();
  const navigation = useRootStackNavigation();
  const [store] = useState(() => openProgram(program, enrollment, kept));
  const open = useExternalStore(store);
  const { guard, isBusy } = useSubmitGuard(open.draft.draftId);
  useFetchAhead(fetchScreensAbove);
  const { alertProps, showAlert } = useAlertDialog();
  const isChanged = hasUnsavedChanges(open);
  const { confirmDialog } = useUnsavedChangesGuard(navigation, isChanged);
  useKeptDraft('program', isChanged ? { ...toKeptName(open.program), draft: open.draft } : null);

  useEffect(() => {
    openPrograms.set(name, store);
    return () => {
      // Another editor of the same program may have opened meanwhile.
      if (openPrograms.get(name) === store) openPrograms.delete(name);
    };
  }, [name, store]);
  useEffect(() => void store.update((now) => ({ ...now, enrollment })), [enrollment, store]);

  const saveChanges = () =>
    guard(async (once) => {
      if (!open.draft.title.trim()) {
        showAlert({ title: t('Title Required'), description: t('Please enter a program title.') });
        return;
      }
      const isNew = !open.program.workoutProgramId;
      try {
        const isJoined = await saveOverNewest(store, save, once, readProgram);
        const programId = store.getSnapshot().program.workoutProgramId ?? '';
        const openPage = {
          label: t('Open'),
          onPress: () => navigation.navigate('ProgramDetail', { programId }),
        };
        if (isJoined) toast.success(t('Saved'), savedNote, isNew ? openPage : undefined);
        else {
          showAlert({
            title: t('Changed on another device, too'),
            description: t(
              'Both devices changed the same part. What you wrote here is still here: save again to keep it, or go back without saving to see the other.',
            ),
          });
        }
      } catch (error) {
        reportUnexpected(error);
        console.error('Failed to save program:', error);
        showAlert({
          title: t('Could not save program'),
          description: describeFailure(
            error,
            t('Your changes are still here. Check your connection and try saving again.'),
          ),
        });
      }
    });
  return (
    <View style={[styles.screen, { backgroundColor: background }]}>
      <ScreenHeader title={title} right={right} />
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.page}>
        <View>
          <GrowingInput
            variant="h2"
            maxLength={120}
            value={open.draft.title}
            onChangeText={(text) => changeDraft(store, (draft) => ({ ...draft, title: text }))}
            placeholder={t('Name your program')}
          />
          <GrowingInput
            variant="bodyLarge"
            color="textSecondary"
            maxLength={500}
            placeholder={t('Who is it for, and what does it bring?')}
            value={open.draft.description}
            onChangeText={(text) => changeDraft(store, (draft) => ({ ...draft, description: text }))}
          />
        </View>
        {hasLevel && (
          <View style={styles.levels}>
            <ChipScroll>
              {PROGRAM_EXPERIENCE_LEVELS.map(({ level, label }) => (
                <Chip
                  key={level}
                  label={t(label)}
                  active={open.draft.level === level}
                  onPress={() => changeDraft(store, (draft) => ({ ...draft, level }))}
                />
              ))}
            </ChipScroll>
          </View>
        )}
        <ProgramWeeks name={name} store={store} weeks={open.draft.weeks} />
      </ScrollView>
      <BottomBar>
        <Button
          size="lg"
          title={isChanged || !open.program.workoutProgramId ? t('Save program') : t('Saved')}
          loading={isBusy}
          disabled={!isChanged}
          onPress={saveChanges}
        />
      </BottomBar>
      <AlertDialog {...alertProps} />
      <ConfirmDialog {...confirmDialog} />
    </View>
  );
}

const fetchScreensAbove = () =>
  Promise.all([import('./EditProgramDayScreen'), import('./CompareProgramWeeksScreen')]);

const styles = StyleSheet.create({
  screen: { flex: 1 },
  levels: { marginHorizontal: -spacing.lg },
  page: { ...pageColumn, gap: spacing.lg, paddingTop: spacing.sm, paddingBottom: spacing['2xl'] },
});
