/** Phones have all of the app's code from the start. */
export const fetchCodeAhead = () => Promise.resolve();
