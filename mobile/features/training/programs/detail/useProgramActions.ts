/*
 * Bundles what the program page can do: begin, start the next day, skip, leave, delete and share.
 * Each action calls its own module and turns the outcome into a dialog, a toast or a step in
 * navigation. The alert state comes from the workout starter and is handed back as dialogs, which
 * the page has to render for the failure messages to appear.
 */
import { buildPublicProgramUrl } from '@corvanta/shared/src/training/programs/programRecords';
import type { ProgramProgress } from '@corvanta/shared/src/training/programs/ProgramProgress';
import type { WorkoutProgram } from '@corvanta/shared/src/training/programs/WorkoutProgram';
import { useState } from 'react';
import { shareOrCopy } from '#/components/toast/shareOrCopy';
import { toast } from '#/components/toast/toast';
import { findProgramDay } from '#/features/training/start-workout/findProgramDay';
import { openStartedWorkout } from '#/features/training/start-workout/openStartedWorkout';
import { useStartWorkoutFromTemplate } from '#/features/training/start-workout/useStartWorkoutFromTemplate';
import { useSubmitGuard } from '#/hooks/useSubmitGuard';
import { getErrorMessage } from '#/lib/client/apiErrors';
import { useLocalization } from '#/lib/localization/useLocalization';
import { SITE_ORIGIN } from '#/lib/site/siteOrigin';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';
import { beginProgram } from '../beginProgram';
import { deleteProgram } from '../deleteProgram';
import { leaveProgram } from '../leaveProgram';
import { skipNextDay } from '../skipNextDay';

/** What can be done with a program on its page. */
export function useProgramActions(program: WorkoutProgram | undefined, isPane: boolean) {
  const { t } = useLocalization();
  const navigation = useRootStackNavigation();
  // Begin, startNextDay and remove go through this one guard, so they share a busy state.
  // Skipping, leaving and sharing run outside it and do not set isBusy.
  const { guard, isBusy } = useSubmitGuard();
  // Lets the page show that the program has begun without waiting for fresh progress. It turns
  // true only after beginProgram resolves and false again after leaving succeeds.
  const [hasJustBegun, setHasJustBegun] = useState(false);
  const { startWorkoutFromTemplate, isStarting, ...dialogs } = useStartWorkoutFromTemplate({
    onStarted: () => openStartedWorkout(navigation),
  });
  // Empty while the program is not there yet. The actions do not check for that, so the page
  // should offer them only once it has a program.
  const programId = program?.workoutProgramId ?? '';

  const begin = () =>
    guard(async () => {
      try {
        await beginProgram(programId);
        setHasJustBegun(true);
      } catch (failure) {
        dialogs.showAlert({
          title: t('The program could not be started'),
          description: getErrorMessage(failure),
        });
      }
    });
  const startNextDay = (progress: ProgramProgress) =>
    guard(async () => {
      // The day found may be undefined or have no workout, as on a day of rest. Both cases end in
      // the toast.
      const day = await findProgramDay(progress);
      if (day?.workoutId) await startWorkoutFromTemplate(day);
      else toast.info(t('There is no workout today'));
    });
  const skipDay = async (progress: ProgramProgress) => {
    // A false result means that there was nothing to skip. A rejection is not caught here and
    // reaches the caller.
    if (!(await skipNextDay(progress, program))) toast.info(t('No day is left to skip'));
  };
  const leave = async () => {
    try {
      // This waits for the local mark, not for the server: a rejected server call is logged inside
      // leaveProgram and does not reach the catch below.
      await leaveProgram(programId);
      setHasJustBegun(false);
    } catch (failure) {
      reportUnexpected(failure);
      dialogs.showAlert({ title: t('Error'), description: t('Failed to unsubscribe from program.') });
    }
  };
  const remove = () =>
    guard(async () => {
      try {
        await deleteProgram(programId);
        // In a pane the surrounding screen stays, so there is nothing to go back from. This runs
        // only after the deletion went through; on failure the page remains and shows the alert.
        if (!isPane) navigation.goBack();
        toast.success(t('Program deleted'));
      } catch (failure) {
        dialogs.showAlert({
          title: t('The program could not be deleted'),
          description: getErrorMessage(failure),
        });
      }
    });
  const share = async () => {
    // No program or no public address means nothing to share, and the press ends quietly. A
    // rejected share is swallowed below as well.
    const link = program && buildPublicProgramUrl(program, SITE_ORIGIN);
    if (!link) return;
    const title = program.programTitle || t('Program');
    await shareOrCopy(t('Link copied'), title, link, t('{title} on Corvanta', { title })).catch(
      () => undefined,
    );
  };
  return {
    begin,
    startNextDay,
    skipDay,
    leave,
    remove,
    share,
    isBusy: isBusy || isStarting,
    hasJustBegun,
    dialogs,
  };
}
