/** What every window around a profile's link is drawn from. */
export interface ChromeProps {
  host: string;
  handle: string;
  onMinimize?: (() => void) | undefined;
}

/** As addresses were written when nothing was secret. */
export const oldAddress = (host: string, handle: string) => `http://${host}/@${handle}`;
