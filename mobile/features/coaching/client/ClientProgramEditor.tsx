import { getCoachingClientPreview } from '@corvanta/shared/src/api/client/getCoachingClientPreview.generated';
import { updateCoachingClientProgram } from '@corvanta/shared/src/api/client/updateCoachingClientProgram.generated';
import { clientDay } from '@corvanta/shared/src/coaching/client/clientDay';
import { progressionEnrollment } from '@corvanta/shared/src/training/programs/progression/progressionEnrollment';
import { type ComponentProps, useMemo } from 'react';
import type { ClientProgramEditorProps } from '#/features/training/program-editor/clientPrograms';
import { readKeptProgram } from '#/features/training/program-editor/keptProgram';
import { ProgramEditor } from '#/features/training/program-editor/ProgramEditor';
import { EditorLoading } from '#/components/lazy/EditorLoading';
import { useLoaded } from '#/hooks/useLoaded';
import { useLocalization } from '#/lib/localization/useLocalization';
import { coachingHeaders, useCoachingAccountId } from '../data/coachingAccount';
import { coachingErrorMessage } from '#/lib/client/coachingErrorMessage';
import { useRefreshCoaching } from '../data/useRefreshCoaching';

type Editor = ComponentProps<typeof ProgramEditor>;

/** Changes the copy of a program that a client follows. */
export function ClientProgramEditor({ name, clientId, programId }: ClientProgramEditorProps) {
  const { t } = useLocalization();
  const accountId = useCoachingAccountId();
  const { refreshAllCoachingReads } = useRefreshCoaching();
  const readPreview = async () => (await getCoachingClientPreview(clientId, coachingHeaders(accountId))).data;
  const readProgram = async () => {
    const program = (await readPreview()).programs?.find((one) => one.workoutProgramId === programId);
    if (!program) throw new Error('The client no longer follows this program.');
    return program;
  };
  const { value, hasFailed, retry } = useLoaded(async () => {
    const preview = await readPreview();
    const program = preview.programs?.find((one) => one.workoutProgramId === programId);
    return { preview, program, kept: program && (await readKeptProgram(accountId ?? '', program)) };
  });
  const preview = value?.preview;
  const enrollment = useMemo(
    () =>
      progressionEnrollment({
        coachingClientId: clientId,
        programId,
        preview: preview && {
          day: preview.day,
          timeZone: preview.timeZone ?? null,
          programProgress: preview.programProgress ?? null,
          detail: {
            progress: {
              recentWorkouts:
                preview.workouts?.flatMap(({ sourceWorkoutId, workoutLogEndedAt: at }) =>
                  at ? { sourceWorkoutId: sourceWorkoutId ?? null, localDate: clientDay(preview, at) } : [],
                ) ?? null,
            },
          },
        },
      }),
    [clientId, preview, programId],
  );
  const title = t('Edit program');
  const program = value?.program;
  if (!program || program.coachUserId !== accountId) {
    const failure = value
      ? t('Only its author can change this program')
      : hasFailed && t('This program could not be loaded');
    return <EditorLoading {...{ title, failure }} onRetry={retry} />;
  }
  const save: Editor['save'] = async ({ updatedAt }, draft, once) => {
    const changes = {
      programTitle: draft.title,
      programDescription: draft.description,
      programWeeks: draft.weeks,
      expectedUpdatedAt: updatedAt,
    };
    const { data } = await updateCoachingClientProgram(clientId, programId, changes, { once });
    void refreshAllCoachingReads();
    return data;
  };
  const client = preview?.detail.relationship.client.displayName ?? '';
  return (
    <ProgramEditor
      {...{ name, title, program, enrollment, save, readProgram }}
      kept={value?.kept}
      hasLevel={false}
      describeFailure={coachingErrorMessage}
      savedNote={t('{name}’s app picks up the changes the next time it syncs.', { name: client })}
    />
  );
}
