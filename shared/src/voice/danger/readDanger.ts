import { type Phrase, phrase } from '../../localization/phrase.ts';
import { withoutAccents } from '../../text/withoutAccents.ts';
import { normalizeSpoken } from '../phrases/normalizeSpoken.ts';
import { ABOUT_TRAINING, CAREFUL, DANGERS, DESPAIR, HARMLESS, UNMEANT, UNSURE } from './dangers.table.ts';

export type Danger = 'crisis' | 'emergency';

/** Short enough to be heard, and to be read on a screen in use. */
export const DANGER_ANSWERS: Readonly<Record<Danger, Phrase>> = {
  crisis: phrase("You don't have to carry this alone. Call your emergency number or a crisis line now"),
  emergency: phrase('That can be an emergency. Stop, and call your emergency number now'),
};

const readSigns = () =>
  DANGERS.map(([reach, ...parts]) => ({
    reach,
    parts: parts.map((words) => new RegExp(String.raw`\b(?:${words})\b`)),
  }));

let signs: ReturnType<typeof readSigns> | undefined;

const toPlain = (own: string) => withoutAccents(normalizeSpoken(own));

/** Without what somebody says that they don't have, and without figures of speech. */
export const onlyMeant = (said: string): string => said.replace(UNMEANT, ' ').replace(/ +/g, ' ').trim();

/** Danger to somebody's life, in either language and in their own words. Where workouts are made, all is about training. */
export function readDanger(own: string, { isAboutTraining = false } = {}): Danger | undefined {
  const said = onlyMeant(toPlain(own));
  if (DESPAIR.test(isAboutTraining || ABOUT_TRAINING.test(said) ? said.replace(CAREFUL, ' ') : said))
    return 'crisis';
  const words = said.replace(HARMLESS, '').split(/ +/);
  signs ??= readSigns();
  const isGrave = signs.some(
    ({ reach, parts }) =>
      parts.every((part) => part.test(words.join(' '))) &&
      words.some((_, at) => {
        const near = words.slice(at, at + reach).join(' ');
        return parts.every((part) => part.test(near));
      }),
  );
  return isGrave ? 'emergency' : undefined;
}

/** Somebody who is understood in nothing else may be in danger. */
export const mayBeDanger = (own: string): boolean =>
  UNSURE.test(onlyMeant(toPlain(own)).replace(HARMLESS, ''));
