import { readMinutes } from '../../../training/generation/words/readMinutes.ts';
import type { Answer, TrainingQuestion } from '../Answer.ts';
import { besideSore, offerOthers, TO_REST, USUAL_MINUTES } from '../answers/offerWorkouts.ts';
import { makeWorkout } from '../answers/suggestTraining.ts';
import { tellNextRun } from '../answers/tellNextRun.ts';
import type { Asker } from '../Asker.ts';
import { findByPlace, PLACES } from './findByPlace.ts';
import { type Further, readSaid } from './Further.ts';
import { tellsOnlyHow, toPrompt } from './goOnWithWorkout.ts';

/** "The second one", and not "2 glasses of water". */
const ONLY_ORDINAL = PLACES.map(
  (words) =>
    new RegExp(`^(?:.*\\b(?:the|option|number) )?(?:${words})(?: (?:one|option|workout))?(?: please)?\\W*$`),
);
/** "The legs one then" */
const BESIDE = /\b(?:the|ok|one|please|then|la|el|de|porfa|entonces)\b|[.!]/g;
const RUN = /\b(?:run|jog)/;
/** Sore legs had better not. Whoever only looks for a way gets one. */
const ASKS_TO_RUN = /\b(?:(?:can|could|may|should|shall) i|is it)\b.*\b(?:run|jog)/;
const KINDS: Readonly<Record<string, RegExp>> = {
  run: RUN,
  program: /\bprogram/,
  today: /\b(?:workout|today'?s)\b/,
  friend: /\bfriend/,
};
/** "Do me that but 15 min" wants the first of them, and "got anything shorter" wants others. */
const POINTS =
  /\b(?:that|this|it|same|es[ao]|misma)(?: one)?(?= (?:but|in|at|for|with|without|only|pero|en|de|con|sin)\b|\W*$)/i;
const IS_SHORTER = /\b(?:short|quick|less time|fast)/i;

type Option = TrainingQuestion['options'][number];

export const takeOption = (asker: Asker, { kind, prompt, text, how = '' }: Option, change = ''): Answer =>
  kind === 'made' ? makeWorkout(asker, [prompt, how, change].filter(Boolean).join(' ')) : { text };

/** Takes one of the options for today, or offers others. */
export function goOnWithTraining({ options, sore = [] }: TrainingQuestion, further: Further): Answer | null {
  const { asker, own, wish, likely } = further;
  const text = further.text.trim().toLowerCase();
  const isSaid = readSaid(further);
  const isChosen = isSaid('choose') && likely('choose') > likely('other');
  const bare = own.toLowerCase().replaceAll(BESIDE, '').trim();
  const chosen =
    options.find(({ title }) => title.toLowerCase() === bare) ??
    options[ONLY_ORDINAL.findIndex((words) => words.test(text))] ??
    (isChosen
      ? (options.find(({ title }) => own.toLowerCase().includes(title.toLowerCase())) ??
        options.find(({ kind }) => KINDS[kind]?.test(text)) ??
        findByPlace(text, options))
      : undefined);
  if (chosen) return takeOption(asker, chosen);
  if (isSaid('rest') && likely('rest') > likely('change')) return { text: asker.t(TO_REST) };
  if (sore.includes('legs') && wish.kind === 'route' && ASKS_TO_RUN.test(text))
    return besideSore(asker, sore);
  // Whoever would rather run looks for a way, and "the run" is one that was planned.
  if (isChosen && RUN.test(text)) return wish.kind === 'route' ? null : tellNextRun(asker);
  // What is sore now hasn't rested until the next question.
  if (wish.kind === 'training' && sore.length > 0) return offerOthers(asker, { sore });
  if (isSaid('other') && likely('other') > likely('change'))
    return offerOthers(asker, { sore, seen: options.map(({ title }) => title) });
  const isChange = isSaid('change') && likely('workout') >= likely('mealPlan');
  if (!isChange && !tellsOnlyHow(asker, text)) return null;
  const how = toPrompt(asker, own);
  const made = options.find(({ kind }) => kind === 'made');
  if (made && POINTS.test(own)) return takeOption(asker, made, how);
  const planned = options.find(({ kind }) => kind === 'program');
  if (planned && POINTS.test(own)) return makeWorkout(asker, `${planned.title}, ${how}`);
  const isShorter = IS_SHORTER.test(text);
  // "20 minutes" is enough for a workout.
  const isWhole = wish.kind === 'workout' && !isShorter && sore.length === 0;
  if (isWhole) return null;
  const before = readMinutes(made?.prompt.toLowerCase() ?? '') ?? USUAL_MINUTES;
  return offerOthers(asker, { how, sore, ...(isShorter && { shorterThan: before }) });
}
