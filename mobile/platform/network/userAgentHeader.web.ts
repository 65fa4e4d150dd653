/** A page can't choose this header: the browser introduces itself. */
export const userAgentHeader = (_text: string): Record<string, string> => ({});
