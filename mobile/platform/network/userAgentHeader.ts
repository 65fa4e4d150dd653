/** Introduces the app to a server that asks its guests to say who they are. */
export const userAgentHeader = (text: string): Record<string, string> => ({ 'User-Agent': text });
