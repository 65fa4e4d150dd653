import { createHash } from 'node:crypto';
import { globSync, readFileSync } from 'node:fs';

/** Changes with the names and the contents of the files that fit the patterns. */
export function hashFiles(patterns: string[], isLeftOut: (name: string) => boolean = () => false): string {
  const hash = createHash('sha256');
  for (const file of globSync(patterns, { exclude: isLeftOut }).toSorted()) {
    hash.update(file).update(readFileSync(file));
  }
  return hash.digest('hex');
}
