import { useEffect, useState } from 'react';
import { saveAsJpeg } from '#/platform/images/saveAsJpeg';

const LONGEST_EDGE = 480;

/** For the life of the app: a card's photos are few, and undoing brings them back. */
const copies = new Map<string, Promise<string>>();

function smallCopyOf(uri: string): Promise<string> {
  const known = copies.get(uri);
  if (known) return known;
  const made = saveAsJpeg(uri, { longestEdge: LONGEST_EDGE, quality: 0.8 }).then((copy) => copy.uri);
  copies.set(uri, made);
  made.catch(() => copies.delete(uri));
  return made;
}

/** A small copy of a photo, or null until it is there. */
export function useSmallCopy(uri: string | null): string | null {
  const [copy, setCopy] = useState<{ of: string; uri: string } | null>(null);
  useEffect(() => {
    if (!uri) return;
    let isWanted = true;
    smallCopyOf(uri).then(
      (small) => isWanted && setCopy({ of: uri, uri: small }),
      () => {}, // the photo itself will do
    );
    return () => {
      isWanted = false;
    };
  }, [uri]);
  return copy?.of === uri ? copy.uri : null;
}
