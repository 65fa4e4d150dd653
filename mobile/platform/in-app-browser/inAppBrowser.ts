import { openBrowserAsync, WebBrowserResultType } from 'expo-web-browser';
import { nextReturn } from '../app-state/nextReturn';

/** Shows a page over the app, and resolves once the person has closed it. Rejects when nothing can open it. */
export async function openInAppBrowser(url: string): Promise<void> {
  const { type } = await openBrowserAsync(url);
  // Android tells only that the page has opened. The app sleeps behind it until the person is back.
  if (type === WebBrowserResultType.OPENED) await nextReturn();
}
