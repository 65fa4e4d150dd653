import { API_BASE_URL } from '#/lib/client/apiAddress';
import { chosenLanguage } from '#/lib/localization/chosenLanguage';
import { pageOrigin } from '#/platform/app-info/appInfo';

/** Local builds name no site: there the server has its pages, too. */
const PAGES = process.env.EXPO_PUBLIC_SITE_URL || pageOrigin || API_BASE_URL.replace(/\/api\/?$/, '');

/** A page of the public site, as the app shows it: in its language, and without the navigation. */
export const sitePageAddress = (path: string) =>
  `${PAGES}${path}?hideNavigation=1&language=${chosenLanguage.getSnapshot()}`;
