/** English is the language of every text in the code. "en-C137" is English from another dimension. */
export const LOCALES = ['en-US', 'es-MX', 'en-C137'] as const;

export type Locale = (typeof LOCALES)[number];

export const isLocale = (text: unknown): text is Locale => LOCALES.some((locale) => locale === text);

/** The locale for texts that the system writes, such as dates. It doesn't know the joke language. */
export const toDeviceLocale = (locale: Locale) => (locale === 'en-C137' ? 'en-US' : locale);
