import { createWebSignIn } from '@corvanta/shared/src/api/client/createWebSignIn.generated';
import { webEditorOrigin } from '#/lib/links/webEditorOrigin';
import { reportAuthAnomaly, reportAuthFailure } from '#/lib/session/authReports';
import { programEditorUrl, readSignInCode } from './programEditorUrl';

const PROVIDER = { provider: 'mobile-handoff' };

/** A link that opens a program in the web editor and signs the person in there, once. */
export async function createProgramEditorSignInUrl(
  programId: string,
  apiBaseUrl?: string,
  isDevelopment?: boolean,
): Promise<string> {
  try {
    const { data } = (await createWebSignIn({ programId })) as { data?: unknown };
    const code = readSignInCode(data);
    if (!code) reportAuthAnomaly('login', 'Web sign-in returned no usable code', PROVIDER);
    const origin = webEditorOrigin(apiBaseUrl, isDevelopment);
    if (!code || !origin) throw new Error('There is no code, or no web editor.');
    return programEditorUrl(origin, programId, code);
  } catch {
    // The cause may hold the code, which must not be in any report.
    reportAuthFailure('login', new Error('Could not create mobile-to-web sign-in link'), PROVIDER);
    throw new Error('Could not create a sign-in link');
  }
}
