const ASK_EVERY_MS = 250;

/** A window of its own, since the app's page can't show other sites. */
export async function openInAppBrowser(url: string): Promise<void> {
  const page = window.open('', '_blank', 'popup,width=500,height=720');
  if (!page) throw new Error('Your browser blocked the window. Allow pop-ups for this page, and try again.');
  // The other site must not be able to lead the app elsewhere.
  page.opener = null;
  page.location.href = url;
  await waitUntilClosed(page);
}

/** No event tells it. Some sites cut the tie to their window, which then looks closed while the person is still there. */
const waitUntilClosed = (page: Window) =>
  new Promise<void>((resolve) => {
    const timer = setInterval(() => {
      if (!page.closed || !document.hasFocus()) return;
      clearInterval(timer);
      resolve();
    }, ASK_EVERY_MS);
  });
