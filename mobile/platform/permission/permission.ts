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
