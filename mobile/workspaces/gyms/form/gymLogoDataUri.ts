import { LOGO_SIZES, fitsLogoLimit, logoDataUri } from '@corvanta/shared/src/gyms/gymLogo';
import { squarePng } from '#/platform/images/squarePng';

/** A picked picture as a logo that travels inside the gym's record, or nothing when it is too detailed. */
export async function gymLogoDataUri(uri: string): Promise<string | undefined> {
  for (const size of LOGO_SIZES) {
    const logo = logoDataUri(await squarePng(uri, size));
    if (fitsLogoLimit(logo)) return logo;
  }
  return undefined;
}
