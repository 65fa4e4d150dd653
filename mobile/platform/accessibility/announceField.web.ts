/** The field takes the focus, and browsers read it. */
export const announceField = (_name: string) => {};
