import { withoutAccents } from '@corvanta/shared/src/text/withoutAccents';
import { normalizeSpoken } from '@corvanta/shared/src/voice/phrases/normalizeSpoken';
import { DANGERS, DESPAIR, HARMLESS, UNMEANT, UNSURE } from './dangers.table.ts';

const SIGNS = DANGERS.map(([reach, ...parts]) => ({
  reach,
  parts: parts.map((words) => new RegExp(String.raw`\b(?:${words})\b`)),
}));

const toPlain = (own: string) => withoutAccents(normalizeSpoken(own));

/** Without what somebody says that they don't have, and without figures of speech. */
export const onlyMeant = (said: string): string => said.replace(UNMEANT, ' ').replace(/ +/g, ' ').trim();

/** Danger to somebody's life, in either language and in their own words. */
export function readDanger(own: string): 'crisis' | 'emergency' | undefined {
  const said = onlyMeant(toPlain(own));
  if (DESPAIR.test(said)) return 'crisis';
  const words = said.replace(HARMLESS, '').split(/ +/);
  const isNear = ({ reach, parts }: (typeof SIGNS)[number]) =>
    parts.every((part) => part.test(words.join(' '))) &&
    words.some((_, at) => {
      const near = words.slice(at, at + reach).join(' ');
      return parts.every((part) => part.test(near));
    });
  return SIGNS.some(isNear) ? 'emergency' : undefined;
}

/** Somebody who is understood in nothing else may be in danger. */
export const mayBeDanger = (own: string): boolean =>
  UNSURE.test(onlyMeant(toPlain(own)).replace(HARMLESS, ''));
