/** On the phone the screen reader goes on by itself from where a button was. Returns how to end it. */
export const keepFocus = (): (() => void) => () => {};
