/** English is the language of every text in the code. "en-C137" is English from another dimension. */
export const LOCALES = ['en-US', 'es-MX', 'en-C137'] as const;

export type Locale = (typeof LOCALES)[number];

export const isLocale = (text: unknown): text is Locale => LOCALES.some((locale) => locale === text);

/** For the device's own texts, such as dates. It knows nothing of other dimensions. */
export const toDeviceLocale = (locale: Locale) => (locale === 'en-C137' ? 'en-US' : locale);
