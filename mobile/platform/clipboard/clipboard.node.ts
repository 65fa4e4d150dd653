/** For tests: what was copied last. */
export const clipboard = { text: '' };

export async function copyText(text: string): Promise<void> {
  clipboard.text = text;
}
