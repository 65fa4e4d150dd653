import type { Sport } from '@corvanta/shared/src/activity/sports';
import { plain } from '@corvanta/shared/src/text/plain';

/** In English and in Spanish, read without accents. */
const WORDS: readonly (readonly [words: RegExp, sport: Sport])[] = [
  [/\b(run|runs|running|jog\w*|correr|corro|trot\w*)\b/, 'run'],
  [/\b(swim\w*|nadar|nado|natacion)\b/, 'swim'],
  [/\b(walk\w*|hik(e|es|ing)|camin\w*|senderismo)\b/, 'walk'],
  [/\b(rid(e|es|ing)|bik(e|es|ing)|cycl(e|ing)|bici\w*|ciclismo)\b/, 'ride'],
];
/** "Swim or yoga", "horse riding" */
const MORE = /[,/&+]|\b(or|and|o|y|horses?|caballos?)\b/;

/** The only sport that a goal's name asks for. */
export function findSport(name: string): Sport | undefined {
  const said = plain(name);
  return MORE.test(said) ? undefined : WORDS.find(([words]) => words.test(said))?.[1];
}
