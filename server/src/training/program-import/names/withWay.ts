import type { Mark } from '../marks/tags.ts';
import { findCalled } from './findCalled.ts';
import { toEnglishExercise } from './spanishExercises.ts';

const WAY =
  /^(?:(?:with|on|con)\s+)?(?:the\s+)?(\p{L}{4,}|(?:single|one|bent)[\s-](?:leg|arm|knee))s?(?:\s+machine)?$/iu;

const findMeant = (name: string) => findCalled(toEnglishExercise(name) ?? name);

/** "Leg curl 3x12, lying" is the lying leg curl, and a "brisk" walk is still a walk. */
export function withWay(name: string, said: readonly Mark[]): string {
  const meant = findMeant(name);
  if (!meant) return name;
  const ways = said.flatMap(({ tag, text }) => (tag === 'note' && WAY.exec(text)?.[1]) || []);
  // "3x15 straight knee, 3x15 bent knee" are two ways of one exercise.
  if (ways.length === 1 && said.some(({ tag, text }) => tag === 'note' && /^straight\s/i.test(text)))
    return name;
  const isOther = (one: string) => (findMeant(one) ?? meant) !== meant;
  return ways.flatMap((way) => [`${way} ${name}`, `${name} ${way}`]).find(isOther) ?? name;
}
