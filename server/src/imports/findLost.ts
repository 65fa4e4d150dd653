import type { CanonicalProgram } from '@corvanta/shared/src/program-import/CanonicalProgram';
import { withoutAccents } from '@corvanta/shared/src/text/withoutAccents';
import { hasTag, listTexts } from './marks/MarkedLine.ts';
import { AIMS } from './marks/tags.ts';
import type { PlanLine } from './plan/Told.ts';

const STEM_LENGTH = 5;
/** They become numbers, weeks, days and groups, and stand nowhere by themselves. */
const BECOMES_PLAN =
  /^(?:week|day|minut|secon|segun|hour|hora|round|vuelt|ronda|circu|super|biser|repet|serie|semana|seman|entre|resto?|desca|rest|each|every|cada|then|luego|despu|times|veces|with|from|para|sobre|weigh|peso|kilos?|pound|libra|metro|meter|kilom|dista|after|befor|antes|until|hasta|same|mismo|misma|mond|tuesd|wedne|thurs|frida|satur|sunda|lunes|marte|mierc|jueve|viern|sabad|domin|monda|between|betwe|start|empie|empez|empez|that|this|your|vuelta|plus|only|solo|about|half|mitad|more|less|menos|both|todos?|todas?|twice|three|four|five|eight|seven|first|last|next|prime|ultim|segun|terce|sets?$|lifts?$|bells?$|else$|main$|heavy|demas|basic|grand|reps?$)/;

const toStems = (text: string) =>
  (withoutAccents(text.toLowerCase()).match(/\p{L}{4,}/gu) ?? []).map((word) => word.slice(0, STEM_LENGTH));

/** "Two accessories of your choice, 3x10" */
const OF_OWN_CHOICE =
  /(?<!\p{L})(?:(?:your|of)\s+(?:own\s+)?choice|(?:you|u)\s+(?:like|want|prefer|fancy)|a\s+(?:elegir|tu\s+elecci[oó]n)|(?:que|los?\s+que|las?\s+que)\s+(?:quieras|prefieras|elijas))(?!\p{L})/iu;

/** What is noted beside an exercise needn't be told again. */
export const isOfOwnChoice = ({ role, text, marks }: PlanLine) =>
  role !== 'work' &&
  !(role === 'day' && marks.every(({ tag }) => tag === 'day' || tag === 'title')) &&
  OF_OWN_CHOICE.test(text) &&
  !marks.some((mark) => mark.tag === 'note' && OF_OWN_CHOICE.test(mark.text));

/** Whether the plan has its own place for it: as sets, in another week, or as the days on which somebody trains. */
export const isInPlan = (line: PlanLine): boolean =>
  hasTag(line, ...AIMS, 'sets', 'rounds', 'week') ||
  (line.role !== 'talk' &&
    line.marks.every(
      ({ tag }) => ['often', 'day', 'week', 'best'].includes(tag) || (tag === 'title' && namesDays(line)),
    ));

/** "Push Monday, pull Wednesday", and not "Tuesdays easy, Sundays long" */
const namesDays = (line: PlanLine): boolean =>
  hasTag(line, 'day') && listTexts(line, 'title').length >= listTexts(line, 'day').length;

/** Where a line came from isn't shown. */
const withoutSource = (key: string, value: unknown) => (key === 'writtenAs' ? undefined : value);

/** So many words of a line may be said in other ones. */
const LOST_SHARE = 0.5;
const ASKS: ReadonlySet<string> = new Set(['rule', 'more', 'part']);
/** "If you miss three times, drop 10%" asks for something only then, and not for sets. */
const ADVISES =
  /(?<!\p{L})(?:if|when|until|unless|once|stop|skip|swap|si|cuando|hasta)(?!\p{L}).*(?<!\p{L})(?:reps?|sets?|series|weights?|pesos?|plates?|heavier|lighter|easier|harder|drop|add|baja|sube|pain|hurts?|duele|dolor|form|tecnica|técnica)(?!\p{L})/iu;

/** What somebody should know while they train. */
const IS_OF_TRAINING =
  /\d|(?<!\p{L})(?:rest|reps?|sets?|rounds?|circuit|weights?|loads?|heav(?:y|ier)|light(?:er)?|pace|tempo|easy|slow|steady|warm|cool|stretch|form|pain|hurts?|tired|feel|weeks?|times|days?|legs?|arms?|sides?|twice|once|deload|plates?|kg|kilos?|lbs?|km|rpe|rir|failure|max|test|accessor(?:y|ies)|abs|core|cardio|walk|run|bike|swim|bands?|optional|skip|swap|descans\p{L}*|series|vueltas?|repeticion\p{L}*|pesos?|ritmo|suave|calent\p{L}*|estir\p{L}*|t[eé]cnica|duele|molest\p{L}*|dolor|semanas?|veces|d[ií]as?|fallo|m[aá]xim\p{L}*|accesorios?|abdominales|camin\p{L}*|andar|bici|gomas?|bandas?|opcional)(?!\p{L})/iu;

const GREETS =
  /^\W*(?:hi|hey|hello|dear|morning|hola|buen[oa]s|here(?:['’]s|\s+is)|see\s+you|aqu[ií]\s+(?:va|tienes))(?!\p{L})|see\s+below|as\s+follows|:\s*$/iu;

interface Remark {
  text: string;
  /** Those that it is about. Without them it is said of all. */
  weeks?: readonly number[] | undefined;
}

/** What is said of all days stands at each of them, too, since nobody reads the plan's first page while they train. */
export function withRemarks(program: CanonicalProgram, remarks: readonly Remark[]): CanonicalProgram {
  const said = remarks.filter(({ text }) => IS_OF_TRAINING.test(text) && !GREETS.test(text));
  const listOf = (number = 0) =>
    said.flatMap(({ text, weeks }) => (!weeks || weeks.includes(number) ? text : []));
  const days = program.programWeeks.flatMap((week) => week.workoutProgramDays ?? []);
  if (said.length === 0 || days.filter(({ workoutData }) => workoutData?.length).length < 2) return program;
  return {
    ...program,
    programWeeks: program.programWeeks.map((week) => ({
      ...week,
      workoutProgramDays: (week.workoutProgramDays ?? []).map((day) =>
        day.workoutData?.length
          ? {
              ...day,
              workoutDescription: [
                ...new Set([
                  ...(day.workoutDescription?.split('\n') ?? []),
                  ...listOf(week.weekNumber ?? undefined),
                ]),
              ].join('\n'),
            }
          : day,
      ),
    })),
  };
}

/** What asks for something and has left no trace in the plan: "last set to failure", where nobody is told so. */
export function findLost(lines: readonly PlanLine[], program: CanonicalProgram): PlanLine[] {
  const kept = new Set(toStems(JSON.stringify(program, withoutSource)));
  return lines.filter(({ role, text }) => {
    const isSaid = ASKS.has(role) || (role === 'talk' && ADVISES.test(text));
    const said = isSaid ? toStems(text).filter((stem) => !BECOMES_PLAN.test(stem)) : [];
    const lost = said.filter((stem) => !kept.has(stem));
    return lost.length > 0 && lost.length >= LOST_SHARE * said.length;
  });
}
