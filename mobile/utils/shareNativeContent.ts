import { shareText } from '#/platform/share/share';

/** The app's one way into the system's share sheet. Where there is none the text is copied, which the answer tells. */
export const shareNativeContent = (message: string, link?: string | null, title?: string) =>
  shareText(link ? `${message}\n\n${link}` : message, title);
