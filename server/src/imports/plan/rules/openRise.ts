import { hasTag, listTexts } from '../../marks/MarkedLine.ts';
import type { PlanLine } from '../Told.ts';

/** "Cuando completes todas las series" and "try to beat last week" */
export const OPEN =
  /(?<!\p{L})(?:if|once|when(?:ever)?|as\s+soon\s+as|beat|si|cuando|en\s+cuanto|una\s+vez\s+que|super(?:a|ar|es))(?!\p{L})/iu;
/** "2.5 kg a week", and not "twice a week" */
const REGULAR =
  /(?<!\p{L})(?:each|every|per|an?|cada|por|al?)\s+(?:\p{L}+\s+|\d+\s+)?(?:we?e?ks?|wks?|fortnight|month|sessions?|workouts?|times?|days?|semanas?|sesi[oó]n|sesiones|entren\p{L}*|vez|d[ií]as?|mes)(?!\p{L})|weekly|semanal/iu;
const COUNTED = /(?<!\p{L})(?:twice|times|veces)(?!\p{L})|\dx/iu;

/** "Next cycle +2.5 kg" is said of what follows the plan. */
export const isOfNextCycle = ({ text }: Pick<PlanLine, 'text'>): boolean => NEXT_CYCLE.test(text);
const NEXT_CYCLE =
  /(?<!\p{L})(?:next|following|new|pr[oó]ximo|siguiente)\s+(?:cycle|block|round|ciclo|bloque)(?!\p{L})|(?<!\p{L})(?:cycle|block|ciclo|bloque)\s+(?:siguiente|que\s+viene)(?!\p{L})/iu;

/** "Each time the reps drop" is no session. */
const EACH_CASE = /(?<!\p{L})(?:each|every)\s+time\s+the\s/iu;

/** Whether nobody knows yet when it goes up. "2.5 kg a week if all reps are done" does so every week. */
export const isOpenRise = (line: PlanLine): boolean =>
  hasTag(line, 'step') &&
  (isOfNextCycle(line) ||
    EACH_CASE.test(line.text) ||
    (OPEN.test(line.text) &&
      !listTexts(line, 'often').some((often) => REGULAR.test(often) && !COUNTED.test(often))));

const OTHERS_LATER =
  /(?<!\p{L})(?:others?|rest|else|resto|dem[aá]s|otr[oa]s)(?!\p{L}).*(?<!\p{L})(?:when|once|if|cuando|si)(?!\p{L})/iu;

/** "5 kg a week on squats, and on the others when they feel easy" */
export function isOpenForOthers({ text, marks }: PlanLine): boolean {
  const start = OTHERS_LATER.exec(text)?.index;
  const amounts = marks.filter((mark) => mark.tag === 'step' && /\d/.test(mark.text));
  return start !== undefined && amounts.length > 0 && amounts.every((step) => step.start < start);
}
