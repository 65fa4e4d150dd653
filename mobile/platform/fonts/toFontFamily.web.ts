/** What a text style calls a family. The browser's own choice of a fall-back has serifs. */
export const toFontFamily = (family: string) => `${family}, system-ui, sans-serif`;
