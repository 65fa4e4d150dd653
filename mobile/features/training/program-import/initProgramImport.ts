import { onUserChange } from '#/lib/session/userChange';

/** A plan that waits for answers belongs to whoever brought it along. */
export function initProgramImport() {
  onUserChange(async ({ previousUserId }) => {
    if (previousUserId !== null) await (await import('./programImport')).forgetImport();
  });
}
