import { setClient } from '@corvanta/shared/src/api/client';
import { createWeek, toRestDay } from '@corvanta/shared/src/training/programs/editing/changeWeeks';
import type { WorkoutProgram } from '@corvanta/shared/src/training/programs/WorkoutProgram';
import { expect, test } from 'vitest';
import { ApiError } from '#/lib/client/ApiError';
import { changeDraft, openProgram } from '../openPrograms';
import type { SaveProgram } from './saveDraft';
import { saveOverNewest } from './saveOverNewest';

let lastId = 0;
const opened: WorkoutProgram = {
  workoutProgramId: 'p',
  programTitle: 'Strong',
  programDescription: 'For everybody',
  updatedAt: '1',
  programWeeks: [createWeek(1, () => `id-${(lastId += 1)}`)],
};

/** The server's program, which another device has saved since this one read it. */
function makeServer(changes: Partial<WorkoutProgram>) {
  let program: WorkoutProgram = { ...opened, ...changes, updatedAt: '2' };
  setClient(async () => ({ data: { data: program } }));
  const save: SaveProgram = async ({ updatedAt }, { title, description, weeks }) => {
    if (updatedAt !== program.updatedAt) throw new ApiError(409, { code: 'program_changed' });
    program = {
      ...program,
      programTitle: title,
      programDescription: description,
      programWeeks: [...weeks],
      updatedAt: '3',
    };
    return program;
  };
  return { save, read: () => program };
}

test('A program that two devices change holds what both did', async () => {
  const restWeeks = (opened.programWeeks ?? []).map((week) => ({
    ...week,
    workoutProgramDays: (week.workoutProgramDays ?? []).map(toRestDay),
  }));
  const server = makeServer({ programWeeks: restWeeks });
  const store = openProgram(opened, { kind: 'template' });
  changeDraft(store, (draft) => ({ ...draft, title: 'Stronger' }));
  expect(await saveOverNewest(store, server.save, {})).toBe(true);
  expect(server.read()).toMatchObject({ programTitle: 'Stronger' });
  expect(server.read().programWeeks?.[0]?.workoutProgramDays?.[0]?.programDayType).toBe('Rest');
});

test('When both changed the same, nothing is lost, and the next save counts', async () => {
  const server = makeServer({ programTitle: 'Strongest' });
  const store = openProgram(opened, { kind: 'template' });
  changeDraft(store, (draft) => ({ ...draft, title: 'Stronger' }));
  expect(await saveOverNewest(store, server.save, {})).toBe(false);
  expect(server.read().programTitle).toBe('Strongest');
  expect(store.getSnapshot().draft.title).toBe('Stronger');
  expect(await saveOverNewest(store, server.save, {})).toBe(true);
  expect(server.read().programTitle).toBe('Stronger');
});
