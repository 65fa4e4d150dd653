/** What a text style calls a family. */
export const toFontFamily = (family: string) => family;
