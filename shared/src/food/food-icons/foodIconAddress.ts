/** The drawings change together, under a new version. */
export const FOOD_ICON_SET_VERSION = 'v1';

/** Width and height in pixels. */
export const FOOD_ICON_SIZE = 128;

export const foodIconFileName = (icon: string) => `${icon.replace(/\.(?:svg|webp|png)$/i, '')}.webp`;

/** Where a food's icon is found on the content host, for those who don't have the app's own pictures. */
export const foodIconUrl = (icon: string, contentHost: string) =>
  `${contentHost}/food-icons/${FOOD_ICON_SET_VERSION}/${FOOD_ICON_SIZE}/${foodIconFileName(icon)}`;
