import { CONTENT_HOST, withContentHost } from '@corvanta/shared/src/media/contentHost';
import { isRecord } from '@corvanta/shared/src/utils/isRecord';
import { toRecord } from '@corvanta/shared/src/utils/toRecord';

const MEDIA_PATH = '/api/content/media/';
/** Ours, what needs no server, and the stills of linked videos. */
const SHOWN = /^(?:content:\/\/|\/api\/content\/|data:|blob:|file:|https:\/\/i\.ytimg\.com\/)/;
/** Up to the first character that no address has: to look for the end of a text that is made to be long takes its time. */
const PICTURE =
  /"(fileUrl|markUrl|exerciseThumbnailUrl|selectedExerciseThumbnailUrl)":"(?!content:|")([^"\\]*)/g;

/**
 * A picture's address as it is stored. Null for one on another server, which would learn who looks at it, from where and
 * when. Devices send what they were given, and that may name an earlier host of ours.
 */
function toOwnPicture(address: string): string | null {
  if (SHOWN.test(address)) return address;
  const [, path] = address.split(MEDIA_PATH);
  return path ? `${CONTENT_HOST}${path}` : null;
}

/** A record's JSON as it is stored. What is left of another address gets a name that nobody reads. */
export const keepOwnPictures = (json: string): string =>
  json.replace(PICTURE, (_, field: string, address: string) => {
    const own = toOwnPicture(address);
    return own ? `"${field}":"${own}` : `"${field}":null,"elsewhere":"`;
  });

/** A record's JSON with the addresses at which a device reaches its pictures and videos. */
export const withOwnPictures = (json: string, mediaAddress: string): string =>
  withContentHost(keepOwnPictures(json), mediaAddress);

/** A written page as it is stored: without pictures that lie elsewhere. */
export function readPage(page: string | undefined): string | undefined {
  if (!page) return page;
  try {
    return JSON.stringify(JSON.parse(page, (_, part: unknown) => readPart(part)));
  } catch {
    return page; // it is plain text
  }
}

function readPart(part: unknown): unknown {
  if (Array.isArray(part)) return part.filter(() => true); // a picture that was left out has left a gap
  if (!isRecord(part) || !/image/i.test(String(part.type))) return part;
  const attrs = { ...toRecord(part.attrs) };
  for (const name of ['src', 'fileUrl', 'url']) {
    const address = attrs[name];
    if (typeof address !== 'string' || !address.trim()) continue;
    attrs[name] = toOwnPicture(address.trim());
    if (attrs[name] === null) return undefined;
  }
  return { ...part, attrs };
}
