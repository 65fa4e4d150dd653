import type { Once } from '@corvanta/shared/src/api/client';
import { holdWrittenWeights } from '@corvanta/shared/src/training/programs/editing/holdWrittenWeights';
import { adoptSavedWeeks } from '@corvanta/shared/src/training/programs/editing/weeksFromServer';
import type { WorkoutProgram } from '@corvanta/shared/src/training/programs/WorkoutProgram';
import { type OpenProgramStore, type ProgramDraft, toDraft } from '../openPrograms';

/** Sends a draft to where the program lives, and gives back the program as it is there. */
export type SaveProgram = (
  program: WorkoutProgram,
  draft: ProgramDraft,
  once: Once,
) => Promise<WorkoutProgram>;

/** Saves what is written. What the person changes meanwhile stays, and stays unsaved. */
export async function saveDraft(store: OpenProgramStore, save: SaveProgram, once: Once): Promise<void> {
  const { program, saved: before, draft } = store.getSnapshot();
  const sent = {
    title: draft.title.trim(),
    description: draft.description.trim(),
    level: draft.level,
    weeks: holdWrittenWeights(draft.weeks, before.weeks, Date.now()),
  };
  const answer = await save(program, sent, once);
  const saved = toDraft(answer, sent.weeks);
  store.update((open) => ({
    ...open,
    program: answer,
    saved,
    draft: {
      title: open.draft.title === draft.title ? saved.title : open.draft.title,
      description: open.draft.description === draft.description ? saved.description : open.draft.description,
      level: open.draft.level === draft.level ? saved.level : open.draft.level,
      weeks: adoptSavedWeeks(open.draft.weeks, draft.weeks, saved.weeks),
    },
  }));
}
