import type { Asker } from '../Asker.ts';
import type { Wish } from '../understand/Wish.ts';
import type { Said } from '../understand.ts';
import { tellsOnlyHow } from './goOnWithWorkout.ts';

/** Who says these speaks of something else, unless they say plainly that they go on with what came before. */
const OWN_WISHES: readonly Wish['kind'][] = [
  'workout',
  'training',
  'program',
  'route',
  'mealPlan',
  'food',
  'foodFacts',
  'foodGoal',
  'log',
  'progress',
  'elsewhere',
  'greeting',
  'thanks',
  'help',
  'unlock',
];

const MOST_WORDS = 4;
/** "Cheaper, it's the end of the month", "a large one": by itself, nobody says so little. */
export const isShort = (text: string) =>
  (text.trim().split(/[,.;!]/)[0] ?? '').split(/\s+/).length <= MOST_WORDS;

const OF_TRAINING = /\b(?:workout|session|routine|training|rutina|entren\w+)\b/i;

/** "Something quick" and "20 minutes" alone would be a workout. After dishes they aren't. */
export function isOwnWish(asker: Asker, { own, text, wish }: Said & { wish: Wish }): boolean {
  const plain = OF_TRAINING.test(own) ? text : text.replace(/ workout\b/, '');
  const isHow = wish.kind === 'workout' && isShort(own) && !OF_TRAINING.test(own);
  return OWN_WISHES.includes(wish.kind) && !(isHow && (plain !== text || tellsOnlyHow(asker, text)));
}
