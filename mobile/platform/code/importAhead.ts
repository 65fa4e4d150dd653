/** Phones have all of the app's code from the start. */
export const importAhead = <Result>(load: () => Result, _isFirst = false): Result => load();
