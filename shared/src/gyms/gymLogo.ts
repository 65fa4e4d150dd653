/** A picked picture is tried in these sizes, in points of its square, until one is light enough. */
export const LOGO_SIZES = [512, 384, 256, 128] as const;

const MOST_CHARACTERS = 200_000;

export const fitsLogoLimit = (logo: string) => logo.length <= MOST_CHARACTERS;

export const logoDataUri = (base64: string) => `data:image/png;base64,${base64}`;
