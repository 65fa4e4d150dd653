import { toRecord } from '@corvanta/shared/src/utils/toRecord';
import { SERVED_STYLE } from './servedStyle';

/** Whom pictures of the map have to name. The server's style tells it, or what that refers to. */
export async function readMapCredit(): Promise<string> {
  if (!SERVED_STYLE) return '';
  const { sources } = await readJson(SERVED_STYLE);
  const credits = await Promise.all(
    Object.values(toRecord(sources)).map(async (source) => {
      const { attribution, url } = toRecord(source);
      if (attribution || typeof url !== 'string') return attribution;
      return (await readJson(new URL(url, SERVED_STYLE).href)).attribution;
    }),
  );
  return [...new Set(credits.flatMap((credit) => (typeof credit === 'string' ? toText(credit) : [])))].join(
    ' · ',
  );
}

const readJson = async (address: string) => toRecord(await (await fetch(address)).json());

/** They are written for web pages. */
const toText = (html: string) =>
  html
    .replaceAll(/<[^>]*>/g, '')
    .replaceAll('&copy;', '©')
    .replaceAll('&amp;', '&')
    .trim();
