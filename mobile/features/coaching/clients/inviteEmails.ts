export const MAX_INVITE_EMAILS = 20;
export const INVITE_NOTE_MAX = 280;

/** The addresses in what somebody has pasted, each once, as it was first written. */
export function splitInviteEmails(text: string): string[] {
  const found = new Map<string, string>();
  for (const piece of text.split(/[\s,;]+/)) {
    const email = piece.replace(/^[<([{"]+/, '').replace(/[>)\]}".:]+$/, '');
    if (email.includes('@') && !found.has(email.toLowerCase())) found.set(email.toLowerCase(), email);
  }
  return [...found.values()];
}
