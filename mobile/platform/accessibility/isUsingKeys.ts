/** Phones lead people with keys or a screen reader on by themselves. */
export const isUsingKeys = () => false;
