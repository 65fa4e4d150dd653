import { MEDIA_BASE_URL } from './contentHost';

const localeIcon = {
  fileUrl: `${MEDIA_BASE_URL}/corvanta-placeholders/locale.svg`,
  // oxlint-disable-next-line texts/through-t -- a note in the record, which no screen shows
  description: 'Default thumbnail for locales',
  thumbHash: '5QeGBQAWwB2IiIiIiM+I+IqICBqIiIiIiA==',
};

/** The languages that catalogue content is written in. */
export const LOCALES = [
  { localeCode: 'en-US', localeName: 'English (United States)', published: true, localeIcon },
  { localeCode: 'es-ES', localeName: 'Español (España)', published: true, localeIcon },
];
