/** The address of the product's public site, from the build's settings. */
export const SITE_ORIGIN = process.env.EXPO_PUBLIC_SITE_URL || 'https://corvanta.example';
