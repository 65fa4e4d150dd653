/** Phones read codes by themselves. */
export function prepareCodeReader() {}
