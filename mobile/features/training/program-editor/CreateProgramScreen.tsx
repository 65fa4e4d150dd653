import { createWeek } from '@corvanta/shared/src/programs/editing/changeWeeks';
import { useState } from 'react';
import { createUuidV4 } from '#/lib/ids/recordIds';
import { useLocalization } from '#/lib/localization/useLocalization';
import { TEMPLATE } from './EditProgramScreen';
import { ProgramEditor } from './ProgramEditor';
import { useSaveOwnProgram } from './save/useSaveOwnProgram';

/** Writes a new program. It comes to be when it is saved, so that nothing is left of one that was only looked at. */
export function CreateProgramScreen() {
  const { t } = useLocalization();
  const save = useSaveOwnProgram();
  const [program] = useState(() => ({ programWeeks: [createWeek(1, createUuidV4)] }));
  return (
    <ProgramEditor
      name="new"
      title={t('New program')}
      {...{ program, save }}
      enrollment={TEMPLATE}
      savedNote={t('Your program is in the Library.')}
    />
  );
}
