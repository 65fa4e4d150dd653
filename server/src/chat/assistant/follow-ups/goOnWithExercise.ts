import type { Answer, AskedExercise } from '../Answer.ts';
import { makeWorkout } from '../answers/suggestTraining.ts';
import { tellHowTo } from '../answers/tellHowTo.ts';
import { namesCatalogued } from '../understand/namesCatalogued.ts';
import { type Further, readSaid } from './Further.ts';
import { toPrompt } from './goOnWithWorkout.ts';

/** "A workout with both" */
const WITH_BOTH = /\b(?:with|con) (?:both|(?:the|those|these) two|(?:las|los|es[ao]s) dos|amb[ao]s)\b/i;
const WITH_IT = /\b(?:with|con) (?:it|that|those|them|these|es[aeo]s?)\b/i;

/** Makes a workout with what they have asked about, or tells of another exercise. */
export function goOnWithExercise({ name, before = name }: AskedExercise, further: Further): Answer | null {
  const { asker, own, text, wish } = further;
  const isWorkout = wish.kind === 'workout';
  const withBoth = (isWorkout || wish.kind === 'unclear') && WITH_BOTH.test(own);
  if (withBoth || isWorkout) {
    const named = withBoth ? [...new Set([before, name])] : WITH_IT.test(own) ? [name] : [];
    return named.length > 0 ? makeWorkout(asker, `${toPrompt(asker, own)}: ${named.join(' and ')}`) : null;
  }
  const isSaid = readSaid(further);
  const isAlike = isSaid('alike') || (wish.kind === 'unclear' && !isSaid('change'));
  return isAlike && namesCatalogued(text) ? tellHowTo(asker, further) : null;
}
