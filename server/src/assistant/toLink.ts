/** Where phones look for the product's own pages. The build for the hosted site sets the same variable. */
const SITE_ORIGIN = process.env['EXPO_PUBLIC_SITE_URL'] || 'https://corvanta.example';

/** The address of a page, which phones open as the app's own screen. */
export const toLink = (...path: string[]) => `${SITE_ORIGIN}/${path.map(encodeURIComponent).join('/')}`;
