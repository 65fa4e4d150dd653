import { useEffect } from 'react';

/** Where live partners see what is typed. The partner session sets its functions while it lasts. */
export const localPresence: {
  focus?: ((cellKey: string) => () => void) | undefined;
  type?: ((cellKey: string, text: string) => void) | undefined;
} = {};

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

/** Shows partners that this cell is typed into, and gives how to tell them the text. */
export function usePublishLocalPresence(cellKey: string | undefined, isFocused: boolean) {
  useEffect(() => (cellKey && isFocused ? localPresence.focus?.(cellKey) : undefined), [cellKey, isFocused]);
  return (text: string) => {
    if (cellKey) localPresence.type?.(cellKey, text);
  };
}
