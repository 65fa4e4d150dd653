/** "DE" for "de-DE" and "zh-Hans-DE". Phones have no `Intl.Locale`. */
export const regionFromLocale = (locale: string): string | null =>
  /^[a-z]+(?:-[a-z]{4})?-([a-z]{2}|\d{3})\b/i.exec(locale)?.[1]?.toUpperCase() ?? null;
