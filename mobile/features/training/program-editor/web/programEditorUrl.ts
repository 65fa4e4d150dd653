import { isRecord } from '@corvanta/shared/src/utils/isRecord';

/** The sign-in code of a server's answer, or null for anything that could be something else. */
export function readSignInCode(answer: unknown): string | null {
  const code = isRecord(answer) ? answer.code : null;
  return typeof code === 'string' && /^[0-9A-F]{64}$/.test(code) ? code : null;
}

/** Where a program is edited on the web. The code stands behind the "#", which browsers never send to a server. */
export const programEditorUrl = (origin: string, programId: string, code: string) =>
  `${origin}/auth/from-mobile?programId=${encodeURIComponent(programId)}#code=${code}`;
