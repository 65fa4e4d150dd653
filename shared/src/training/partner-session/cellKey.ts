/** The address of one measurement for the partners of a live session. */
export const makeCellKey = (exerciseCode: string, setNumber: number, measurementCode: string) =>
  `${exerciseCode}:${setNumber}:${measurementCode}`;

/** Read from the right, since an exercise's code may hold colons itself. */
export function parseCellKey(cellKey: string) {
  const [, exerciseCode, number, measurementCode] = /^(.+):([^:]+):([^:]+)$/.exec(cellKey) ?? [];
  const setNumber = Number(number);
  return exerciseCode && measurementCode && !Number.isNaN(setNumber)
    ? { exerciseCode, setNumber, measurementCode }
    : null;
}
