/** Where the product's public files are: a setting of the build. */
export const CONTENT_ORIGIN = process.env.EXPO_PUBLIC_CONTENT_URL || 'https://content.corvanta.example';
