const SECRETS = /token|password|secret|authorization|headers|body|^data$/i;

/** Turns a value into text for the log: an error's message, and records without fields that may be secret. */
export function toLogText(value: unknown): string {
  if (typeof value === 'string') return value;
  if (value === undefined || value === null || value === '') return '';
  if (value instanceof Error) return `${value.name}: ${value.message}${describeCause(value.cause)}`;
  try {
    return JSON.stringify(value, leaveOutSecrets) ?? typeof value;
  } catch {
    return `unreadable ${typeof value}`;
  }
}

const describeCause = (cause: unknown) => (cause ? ` (cause: ${toLogText(cause)})` : '');

const leaveOutSecrets = (key: string, value: unknown) => {
  if (SECRETS.test(key)) return undefined;
  return value instanceof Error ? toLogText(value) : value;
};
