import { createWeek } from '@corvanta/shared/src/training/programs/editing/changeWeeks';
import type { WorkoutProgram } from '@corvanta/shared/src/training/programs/WorkoutProgram';
import { EditorLoading } from '#/components/lazy/EditorLoading';
import { useLoaded } from '#/hooks/useLoaded';
import { createUuidV4 } from '#/lib/ids/recordIds';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useAuth } from '#/lib/session/useAuth';
import { TEMPLATE } from './EditProgramScreen';
import { ProgramEditor } from './ProgramEditor';
import { readKeptProgram } from './keptProgram';
import { useSaveOwnProgram } from './save/useSaveOwnProgram';
import { NEW_PROGRAM } from './useOpenProgram';

/** Writes a new program. It comes to be when it is saved, so that nothing is left of one that was only looked at. */
export function CreateProgramScreen() {
  const { t } = useLocalization();
  const userId = useAuth().authData?.userInfo.userId;
  const save = useSaveOwnProgram();
  const title = t('New program');
  const { value, retry } = useLoaded(async () => {
    const program: WorkoutProgram = { programWeeks: [createWeek(1, createUuidV4)] };
    return { program, kept: await readKeptProgram(userId, program) };
  });
  if (!value) return <EditorLoading title={title} failure={false} onRetry={retry} />;
  return (
    <ProgramEditor
      name={NEW_PROGRAM}
      {...{ title, save }}
      {...value}
      enrollment={TEMPLATE}
      savedNote={t('Your program is in the Library.')}
    />
  );
}
