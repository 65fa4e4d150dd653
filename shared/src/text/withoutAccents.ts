/** Most names have no accents, and checking for them is cheaper than removing them. */
export const withoutAccents = (text: string) =>
  /[\u0080-\uffff]/.test(text) ? text.normalize('NFD').replace(/[\u0300-\u036f]/g, '') : text;
