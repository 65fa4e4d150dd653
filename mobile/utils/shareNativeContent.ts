import { shareText } from '#/platform/share/share';

/** Opens the system's share sheet. Where there is none, it copies the text and returns "clipboard". */
export const shareNativeContent = (message: string, link?: string | null, title?: string) =>
  shareText(link ? `${message}\n\n${link}` : message, title);
