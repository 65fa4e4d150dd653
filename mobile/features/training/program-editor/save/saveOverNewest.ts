import type { Once } from '@corvanta/shared/src/api/client';
import { getFailureStatus } from '#/lib/client/apiErrors';
import type { OpenProgramStore } from '../openPrograms';
import { type SaveProgram, saveDraft } from './saveDraft';
import { type ReadProgram, takeOverNewest } from './takeOverNewest';

const CHANGED_MEANWHILE = 409;

/** Saves what is written, with what another device has saved meanwhile. False when the person has to choose first. */
export async function saveOverNewest(
  store: OpenProgramStore,
  save: SaveProgram,
  once: Once,
  readProgram?: ReadProgram,
): Promise<boolean> {
  try {
    await saveDraft(store, save, once);
  } catch (failure) {
    if (getFailureStatus(failure) !== CHANGED_MEANWHILE) throw failure;
    if (!(await takeOverNewest(store, readProgram))) return false;
    await saveDraft(store, save, once);
  }
  return true;
}
