/** Names the field of one value of a set. An entry's key has no colon. */
export const toSetFieldId = (entryKey: string, setNumber: number, code: string) =>
  `${entryKey}:set:${setNumber}:${code}`;

/** The set that a field belongs to, or null for other fields. */
export function readSetFieldId(fieldId: string): { entryKey: string; setNumber: number } | null {
  const [entryKey, rest] = fieldId.split(':set:');
  const setNumber = Number.parseInt(rest ?? '', 10);
  return entryKey && !Number.isNaN(setNumber) ? { entryKey, setNumber } : null;
}
