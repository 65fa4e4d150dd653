import { onUserChange } from '#/lib/session/userChange';

/** The answers of one person don't choose the next one's programs. */
export function initFindProgram() {
  onUserChange(async ({ previousUserId }) => {
    if (previousUserId !== null) (await import('./findProgram')).endFindProgram();
  });
}
