export type PermissionAnswer = 'granted' | 'denied' | 'undetermined';

/** What a phone reports of any permission. */
export function toPermissionAnswer({
  granted,
  status,
}: {
  granted: boolean;
  status: string;
}): PermissionAnswer {
  if (granted) return 'granted';
  return status === 'denied' ? 'denied' : 'undetermined';
}

/** What a phone reports of a permission for which it asks once more after a first refusal. */
export const toFinalAnswer = (response: {
  granted: boolean;
  status: string;
  canAskAgain: boolean;
}): PermissionAnswer =>
  !response.granted && response.canAskAgain ? 'undetermined' : toPermissionAnswer(response);
