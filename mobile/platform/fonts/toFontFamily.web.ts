/** The Latin characters alone. A family with a file yet to come makes the browser look for its substitute at once. */
export const latinFamily = (family: string) => `${family}-Latin`;

/** What a text style calls a family. The browser's own choice of a fall-back has serifs. */
export const toFontFamily = (family: string) => `${latinFamily(family)}, ${family}, system-ui, sans-serif`;
