/** Where the product's public site is: a setting of the build. */
export const SITE_ORIGIN = process.env.EXPO_PUBLIC_SITE_URL || 'https://corvanta.example';
