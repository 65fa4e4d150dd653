import type { Answer, RecordsAsked } from '../Answer.ts';
import { findTrainedExercise, listTrainedExercises } from '../answers/findTrainedExercise.ts';
import { tellProgress } from '../answers/tellProgress.ts';
import type { Asker } from '../Asker.ts';
import { namesCatalogued } from '../understand/namesCatalogued.ts';
import { periodBefore, readPeriod } from '../understand/readPeriod.ts';
import type { Period, Topic } from '../understand/Wish.ts';
import type { Further } from './Further.ts';

const LIKELY = 0.4;
const OF_EXERCISES: readonly Topic[] = ['exercise', 'training', 'volume', 'muscles', 'lastWorkouts'];

/** "And last month?", "and for bench?", "why?": the same question for other days or another exercise. */
export function askFurther(asked: RecordsAsked, { asker, likely, text, isLatest }: Further): Answer | null {
  const { t } = asker;
  const isSaid = (one: 'alike' | 'why') => likely(one) > Math.max(LIKELY, likely('-'));
  if (isLatest && isSaid('why'))
    return { text: t('I only see what is logged, and not the reasons for it.'), leaves: [asked] };
  if (!isSaid('alike') || likely('others') > LIKELY) return null;
  const said = text.toLowerCase();
  const isEarlier = /\b(?:last|past|previous|before)\b/.test(said);
  const period = readPeriod(said, asker.now, isEarlier ? toEarlier(asker, asked.period) : asked.period);
  const namesExercise = () =>
    findTrainedExercise(said, listTrainedExercises(asker.readFinishedWorkouts())) !== undefined ||
    namesCatalogued(said);
  if (OF_EXERCISES.includes(asked.topic) && namesExercise())
    return tellProgress(asker, { topic: 'exercise', period }, said);
  return period === asked.period ? null : tellProgress(asker, { ...asked, period }, asked.text);
}

/** "And the one before?" After this month it is the whole last one. */
function toEarlier({ now }: Asker, period: Period): Period {
  const { source } = period.name;
  const name = source.replace(/^this /, 'last ').replace(/^today$/, 'yesterday');
  return name === source ? periodBefore(period) : readPeriod(name, now, periodBefore(period));
}
