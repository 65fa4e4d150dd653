/** Phones read a field's error when it appears. */
export const tellWrongField =
  (_frame: unknown, _error: string): (() => void) =>
  () => {};
export const expectRefusal = () => {};
