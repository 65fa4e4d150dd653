import type {
  ImportedEntry,
  ImportedMeasurement,
  ImportedSet,
} from '@corvanta/shared/src/program-import/CanonicalProgram';
import type { IsExercise, Reading } from './Reading.ts';
import { toEnglishExercise } from './spanishExercises.ts';
import { toUsualName } from './usualNames.ts';
import { listEase, readSets, type SetsOfLine, withoutEase } from './readSets.ts';
import { hasLoad, type WrittenSet } from './setTargets.ts';

export type WrittenEntry = Omit<ImportedEntry, 'exerciseOrder'>;
/** What a further line says of an exercise. */
export type MoreSets = Pick<WrittenEntry, 'exerciseData' | 'exerciseTempo' | 'exerciseNotes' | 'writtenAs'>;

/** "DB press 60s 3x10" is done with the dumbbells of 60. */
const DUMBBELLS =
  /(?<=\b(?:db|dumbbells?)\b\D*)(\d{2,3})s(?:\s+(?=\d+\s*x)|\s*(?=:\s*\d))|(?<=\b(?:db|dumbbells?)\b\D*\dx\d+(?:-\d+)?\s+)(\d{2,3})s(?=\s*$)|(?<=\b(?:db|dumbbells?)\b\D*\dx\d+(?:-\d+)?,\s*)(\d?[1-46-9])s(?=\s*$)|(?<=^\d+\s+(?:db|dumbbells?)\s\D*\s)(\d{2}(?:\.5)?)s(?=\s*$)/i;
/** "Hammer curls 30s 3x10" */
const BARE_PAIR =
  /^(?!.*(?:plank|hold|hang|sit|stretch|row|bike|run|ski|rope|jack|climb|plancha))(\p{L}\D*?\s)(\d{2,3})s\s+(?=\d+\s*x\s*\d)/iu;
/** "Incline press 3x10 @ 40s" */
const AT_PAIR =
  /^(?!.*(?:plank|hold|hang|sit|stretch|run|ski|rope|jack|climb|plancha))(.*\dx\d+(?:-\d+)?\s*@\s*)(\d{2,3})s(?=\s*$)/iu;
/** "Flyes 3x12 12s": nobody rests for so short a time. */
const SHORT_PAIR =
  /^(?!.*(?:plank|hold|hang|sit|stretch|row|bike|run|ski|rope|jack|climb|plancha))(\p{L}.*\dx\d+(?:-\d+)?,?\s+)(\d|1[0-4]|[12]\d\.5|\d?[1-46-9])s(?=\s*$)/iu;
/** "Incline DB press 50s x 10, 55s x 8" */
const PAIRS_FIRST = /(\d{2,3})s\s*x\s*(?=\d)/gi;
/** What lasts for some seconds. */
const LASTS = /plank|hold|hang|sit|stretch|row|bike|run|ski|rope|jack|climb|plancha/i;
/** "Curls 21s x 3" are seven repetitions in each of three ways. */
const IN_THREE_WAYS = /^(.*\bcurls?\b.*?)\b21s\b(?:\s*x?\s*(\d)(?:\s*sets)?)?/i;
/** "100 swings (10 sets of 10)" are a hundred in all. */
const IN_ALL = /^(\d{2,3})\s+(\p{L}[^\d()]*?)\s*\((\d{1,2})\s*(?:x|sets\s+of|series\s+de)\s*(\d{1,2})\)/iu;
/** "10 push-ups x 3", "10 push-ups, 3 sets" and "3 min boxing x 3 (1 min rest)" */
const TIMES_BEHIND =
  /^(\d{1,3}(?:-\d{1,3})?(?:\s*(?:s|secs?|seconds?|segs?|segundos?|mins?|minutes?|minutos?|m|km))?)\s+(?!(?:sets?|series?|rounds?|reps?|x|s\p{L}{0,2}c\p{L}*|seg\p{L}*|min\p{L}*|m|km)\s)(\p{L}[^\d,;:]*?)[\s,]+(?:x\s*(?=\d{1,2}\s*(?:$|[,;(s]))|(?=\d{1,2}\s*(?:sets|times|series|veces)))(\d{1,2})(?:\s*(?:sets|times|series|veces))?(?=\s*(?:$|[,;(]))/iu;
/** "12 km, turn around at 6 km" */
const PLACE_BEHIND =
  /(?<=\d\s*(?:km?|miles?|mi)(?:\s+\p{L}+)?)\s*,\s+((?:\p{L}+\s+){1,4}(?:at|after|a\s+los)\s+\d+(?:[.,]\d+)?\s*(?:km?|miles?|mi))\W*$/iu;
/** "Lunges w/ 12s" are done with the dumbbells of 12. */
const WITH_PAIR =
  /\b(?:w\/|w(?=\s)|with)\s*(?:the\s+)?(\d{1,3})s\b(?!\s*(?:rest|pause|hold|eccentric|negative))/i;
/** "Dips BW+10" are done with 10 kg more. */
const BESIDES_BODY =
  /\b(?:bw|body\s?weight|peso corporal)\s*\+\s*(\d+(?:[.,]\d+)?)(?![\d.,]|\s*(?:kgs?|lbs?)\b)/i;
const ON_KNEES = /\s(?:from|on)\s+(?:your|the)\s+knees\b/i;
/** Beside a squat and a deadlift, "press" is the one overhead. */
const PRESS = /^(?:strict\s+)?press(?:es)?$/i;
/** "Calves 2x30s" are stretched. */
const STRETCHED =
  /^(?:hamstrings?|quads?|calf|calves|glutes?|hip\s+flexors?|hips?|chest|lats?|adductors?|shoulders?)$/i;
/** "Track session: 5x800 m" */
export const TRACK =
  /^(?:intervals?|speed\s+work|(?:track|run(?:ning)?|speed|pista)\s+(?:session|workout|intervals?|day))$/i;
const ROWER = /^(?:row|rower|row\s+machine|erg|remo)$/i;
/** "Hotel workout (2x 10 kg dumbbells)" is no exercise. */
const PLAN =
  /(?:^|\s)(?:workout|routine|program(?:me)?|plan|wod)$|^plan\s|^(?:strength|hypertrophy|fuerza|hipertrofia)$|^(?:(?:an?|my|una?|mi)\s+)?(?:workout|routine|rutina|entren(?:o|amiento)|sesi[oó]n)\b/i;
/** "If it hurts, stop after 2 sets" and "Increase the weight when you hit 3x12" */
const ADVICE =
  /^(?:if|when|once|rest(?!\s*-?pause)|descansos?|increase|film|video|keep|aim|make sure|don['’]?t|stop|call|bring|drink|send|remember|only|si|cuando|aumenta|graba|evita|recuerda|bebe|trae)\s/i;
/** "Can I add curls? Yes, 2 sets." */
const ANSWERED =
  /^¿?(?:can|could|should|may|do|is|what|how|puedo|debo|qu[eé]|cu[aá]nt)\p{L}*\s[^?]*\?\s+\p{L}/iu;
/** "Calories: 2000" and "Client: Ann, block 2" */
const MEASURED =
  /^(?:client|athlete|member|name|age|date|coach|trainer|instructor|cliente|atleta|nombre|edad|fecha|entrenadora?|monitora?|calories|protein|carbs|fats?|steps|sessions?|(?:body)?weight|height|phone|price|heart rate|calor[ií]as|prote[ií]nas?|pasos|peso|altura)$/i;
/** The head of a table that isn't known. */
const HEADS =
  /^(?:pull|push|kick|week|day|rounds?|rondas?|\d|sets?|reps?|weight|load|rest|rpe|rir|tempo|exercises?|notes?|semana|d[ií]a|series|peso|\W)+$/i;
/** "Total time: 45 min" */
const NO_EXERCISE =
  /\b(?:time|duration|total|length|levels?|rest|goals?|cap|warm|cool|sleep|water|break|note|stretch|ice|tiempo|duraci[oó]n|objetivo|agua|hielo)\b/i;
/** "Handstand practice 10 min" */
const PRACTICE =
  /(?<!\p{L})(?:practice|drills?|mobility|stretch(?:ing|es)|foam\s+roll(?:ing)?|skills?|yoga|pilates|movilidad|estiramientos?|t[eé]cnica|pr[aá]ctica)$/iu;
const SHORT_NAME = 3;
const LONG_NAME = 8;

/** What people say around what they ask for. */
const TALK =
  /^(?:(?:now|today|tomorrow|after that|to finish|finally|please|para terminar|al final|at the end|in the end|first|next|start|begin|finish|end|and|then|do|with|for|some|hoy|ma[nñ]ana|por favor|primero|ahora|luego|haz|toca|tocan|con|de|unas?)(?:[\s,]+|$))+$/i;

const GREETING = /^(?:hi|hello|hey|dear|morning|hola|buenas|buenos d[ií]as)(?:\s+\p{L}+)?$/iu;

interface Place {
  rounds?: number | undefined;
  /** Within "EMOM 12" and the like, "12 swings" needn't be a known exercise. */
  isInGroup?: boolean;
  /** Nor does "pendulum 2 min" in a list of exercises. */
  isAmong?: boolean;
}

/** Reads "Bench press 3x8 @ 60 kg, rest 90s (slow)". Undefined for a line that asks for no exercise. */
export function readExerciseLine(
  written: string,
  reading: Reading,
  isExercise: IsExercise,
  { rounds = 1, isInGroup = false, isAmong = false }: Place = {},
): WrittenEntry | undefined {
  const [, label = ''] = LABEL.exec(written) ?? [];
  const isLabelled = label !== '' && !TRACK.test(label) && !endsWithExercise(label, isExercise);
  const asked = withMost(isLabelled ? written.slice(label.length + 1).trim() : written, isExercise);
  const line = readSets(withPlainWeights(asked, reading), reading, ONCE.test(label) ? 1 : rounds);
  const parts = line.left.map(cleanPart).filter((part) => part && !TALK.test(part));
  const pieces = parts
    .flatMap((part) => part.split(/\s*[,;](?!\d)\s*|\s+-\s+|:\s+|\.\s+(?=\p{L})/u))
    .map(cleanPart)
    .filter((piece) => piece && !TALK.test(piece) && !GREETING.test(piece));
  const place = findNamePlace(pieces, line.isVague || LED.test(asked), isExercise);
  const [words = '', ...behind] = pieces.slice(place);
  // Of "Cardio: 20 minutes of jogging" it is the jogging alone.
  const earlier = line.isVague ? [] : pieces.slice(0, place);
  const said = dropTalk(words, isExercise);
  const called = said.replace(/[\s\d(]+$/, '').trim();
  // Of "squat 100" nobody knows what it counts.
  const left = line.sets.length === 0 ? said.slice(called.length) : '';
  const [plain, manner] = isExercise(called) ? [called, ''] : splitManner(called);
  const hasTime = line.sets.some(({ target }) => !('REPS' in target));
  // Metres and minutes are rowed on the machine.
  const isRowed = hasTime && ROWER.test(plain.replace(/^de\s+/i, ''));
  const isTrack =
    TRACK.test(plain) && line.sets.length > 0 && line.sets.every(({ target }) => !('REPS' in target));
  const usual = isRowed
    ? 'rowing'
    : isTrack
      ? 'run'
      : hasTime && STRETCHED.test(plain)
        ? `${plain} stretch`
        : (toUsualName(plain) ?? plain.replace(PRESS, 'overhead press'));
  const asides = [...(ONCE.test(label) ? [label] : []), ...line.remarks];
  const names = splitChoice(withAside(usual, asides, isExercise))
    .map((one) => withGear(one, written, isExercise))
    .map((one) => toUsualName(one) ?? toEnglishExercise(one) ?? withGearFirst(one, isExercise))
    .map((one) => (line.sets.some(({ target }) => hasLoad(target)) ? loaded(one, isExercise) : one));
  const [whole, amount] = partAmount(names[0] ?? '', isExercise, line.sets.length > 0);
  const name = toUsualName(whole) ?? toEnglishExercise(whole) ?? whole;
  if (!/[a-z]&?[a-z]/i.test(name) || PLAN.test(name) || HEADS.test(name) || MEASURED.test(name))
    return undefined;
  // "Push/pull/legs, 6 days"
  const isOutline = line.sets.length === 0 && /\b\d\s*(?:days|d[ií]as)\b/i.test(written);
  // "All in lbs, 2 min between squats"
  const isOnlyRest = line.sets.length === 0 && line.rest !== null && /\b(?:between|entre)\s/i.test(written);
  if (isOutline || isOnlyRest || ADVICE.test(written) || ANSWERED.test(written)) return undefined;
  if (
    (line.sets.length === 0 || (line.isCounted && rounds === 1 && !isInGroup && !isAmong)) &&
    !isExercise(name)
  )
    return undefined;
  // "Stop when the last 2-3 reps feel hard" is advice, and so is a line of many words.
  const isNamed = (line.isSetApart || isAmong) && !NO_EXERCISE.test(name);
  const isShort = name.split(' ').length <= (line.isVague && !isNamed ? SHORT_NAME : LONG_NAME);
  // "Morning mobility (10 min)" is a title.
  const isPractice = hasTime && PRACTICE.test(name) && !/\)\W*$/.test(written);
  const isPlain = isShort && (isNamed || isPractice || !(line.isVague && (hasTime || behind.length > 0)));
  if (!isPlain && !endsWithExercise(name, isExercise)) return undefined;

  const uncounted = Array.from({ length: rounds }, () => ({ target: {} }));
  const sets = toImportedSets(line.sets.length > 0 ? line.sets : uncounted, line.rest);
  const notes = [left, amount, manner, ...earlier, ...asides, line.side && nameSide(line.side), ...behind]
    .map((text) => (text || '').trim())
    .filter((text) => /\p{L}{3}|\d/u.test(text));
  const offersChoice = names.length > 1 && reading.offersChoice;
  return {
    exerciseCode: null,
    exerciseName: offersChoice ? names.join(' or ') : name,
    trainingMaxKg: line.trainingMaxKg,
    writtenAs: written,
    isWeightPerSide: line.isPerHand ? true : null,
    exerciseNotes: [...new Set(notes)].join('. ') || null,
    exerciseTempo: line.tempo,
    alternateExerciseNames: offersChoice || names.length === 1 ? null : names.slice(1),
    choiceOptions: offersChoice ? names.map((option) => ({ name: option, code: null })) : null,
    measurementTemplate: (sets[0]?.setMeasurements ?? []).map((one) => ({ ...one, measurementValue: null })),
    exerciseData: sets,
  };
}

/** "Buy in: 1000 m row" */
const LABEL =
  /^(\p{L}[\p{L}\s-]{1,20}):\s+(?=\d{1,4}\s*(?:m|km|cals?|mins?|s|secs?)?\s+(?!(?:sets?|series?|reps?|rounds?|rondas?|x|veces|times|(?:min|sec|seg)\p{L}*|met(?:re|er|ro)s?)(?!\p{L}))\p{L})/iu;

/** "Extra: 3x10 sit-ups" and "Double... no, clean & press 5x5" begin with another word. */
const LED = /^\p{L}+(?::|\.{3})\s/u;

/** Beside the rounds */
const ONCE = /^(?:buy[\s-]?in|cash[\s-]?out|finish(?:er)?)$/i;

/** "Max push-ups in 2 minutes" */
function withMost(line: string, isExercise: IsExercise): string {
  const [, name = '', how = ''] =
    /^max(?:imum)?\s+(?:reps?\s+(?:of\s+)?|effort\s+)?(\D{3,}?)(?:\s+hold)?(?:\s+((?:in|for)\s.*))?$/i.exec(
      line,
    ) ?? [];
  return isExercise(name) ? `${name} 1xmax${how && ` (${how})`}` : line;
}

/** "Lift your arms" of "lift your arms to the side with a bottle in each hand" */
const LONG_MANNER =
  /^((?:\S+\s+){2,7}?)((?:with|holding|using|while|keeping|con|sujetando|agarrad[oa]|apoyad[oa]|mientras|manteniendo)\s.+)$/i;
const MANY_WORDS = 6;

/** "Walking lunges 2 lengths of the gym" and "burpees over the bar" */
function partAmount(name: string, isExercise: IsExercise, hasSets: boolean): [name: string, amount?: string] {
  if (isExercise(name)) return [name];
  const [, plainly = '', manner] = (name.split(' ').length > MANY_WORDS && LONG_MANNER.exec(name)) || [];
  if (hasSets && manner) return [plainly.trim(), manner];
  const [, lift = '', where = ''] =
    /^(.{3,}?)\s+((?:over|on|off|with|without|from|as|at|in|into|against|through|across|holding|sobre|desde|sin|contra)\s.+)$/i.exec(
      name,
    ) ?? [];
  // "Calf raise on leg press"
  const full = `${where.replace(/^\S+\s+(?:the\s+)?/i, '')} ${lift}`;
  if (lift && isExercise(full)) return [full];
  if (hasSets && isExercise(lift)) return [lift, where];
  const [, plain = '', amount = ''] =
    /^(\D{4,}?)\s+(\d+\s+(?!(?:weeks?|days?|times|months?|hours?|kgs?|lbs?|semanas?|d[ií]as?|veces|meses)(?!\p{L}))\p{L}.*)$/iu.exec(
      name,
    ) ?? [];
  return !hasSets && isExercise(plain) ? [plain, amount] : [name];
}

/** Who talks to somebody says more than an exercise's name. */
const ASKING = /(?:^|\s)(?:i|i'd|you|we|we'll|let's|go|do|did|hey|hi|so|some|just|maybe)(?=[\s!,]|$)/i;

const TALK_WORDS = new Set(
  `i'd i’d i we we'll we’ll we're you you'll we’re let's let’s can could will would like want need give get make me a an the some
  your my our of for to at on in with by workout session end finish off start begin then and now next first second last also
  pyramid ladder finally today tomorrow please add do doing perform complete hold hit try main part go into
  empezamos empieza empezar comienza terminamos termina terminar acabamos acaba acabar con haz hacemos haremos un una unos unas
  el la los las luego después hoy mañana para de y al final primero por último sigue seguimos quiero`.split(
    /\s+/,
  ),
);

/** "Warm-up on the rowing machine" */
const LEADING =
  /^(?:(?:warm[\s-]?up|cool[\s-]?down|calentamiento|enfriamiento)\s+(?=(?:on|with|en|con)\s))?(?:(?:on|with|the|an?|some|your|en|con)\s+)+/i;

/** "We did bench press" names a bench press. */
function dropTalk(said: string, isExercise: IsExercise): string {
  const piece = said.replace(LEADING, '');
  const name = piece.replace(
    /^(?:(?:we|i|you|they|did|do|does|had|start(?:ed)?|finish(?:ed)?|with|some|then|and|now|to finish|finally|lastly|hicimos|haz|para (?:terminar|acabar)|por [uú]ltimo)\s+)+/i,
    '',
  );
  const words = piece.split(' ');
  const start = words.findIndex(
    (_word, index) =>
      index > 0 && index >= words.length - MOST_WORDS && isExercise(words.slice(index).join(' ')),
  );
  const before = words.slice(0, Math.max(0, start));
  const isTalk = before.every((word) => TALK_WORDS.has(word.toLowerCase())) && !isExercise(piece);
  if (start > 0 && (isTalk || ASKING.test(before.join(' ')))) {
    return words
      .slice(start)
      .join(' ')
      .replace(/^(?:(?:with|on|an?|the|some|your|of)\s+)+/i, '');
  }
  return endsWithExercise(name, isExercise) ? name : piece;
}

const GEAR = /^(?:dumbbells?|dbs?|kettlebells?|kbs?|mancuernas?|plates?|barbell|barra|discos?)$/i;

/** Where the exercise stands: mostly first, but "Today: squats 3x5" and "3 sets of the squats" have words before it. */
function findNamePlace(pieces: readonly string[], isVague: boolean, isExercise: IsExercise): number {
  const first = pieces.findIndex((piece) => !GEAR.test(piece) && endsWithExercise(piece, isExercise));
  const called = dropTalk(pieces[first] ?? '', isExercise);
  const isSure = first > 0 && (isExercise(called) || !called.includes(' '));
  return isVague || isSure ? Math.max(0, first) : 0;
}

const nameSide = (written: string) =>
  /lado|pierna|brazo/i.test(written) ? written.replace(/^./, (letter) => letter.toUpperCase()) : 'Each side';

const withPlainWeights = (line: string, { weightUnit }: Reading) =>
  line
    .replace(IN_ALL, (all, total: string, name: string, sets: string, reps: string) =>
      Number(sets) * Number(reps) === Number(total) ? `${name} ${sets}x${reps}` : all,
    )
    .replace(TIMES_BEHIND, '$2 $3x$1')
    .replace(PLACE_BEHIND, ' ($1)')
    // "Pushdowns 25: 15, 15, 12"
    .replace(/^(\p{L}\D*?\s\d{2,3}(?:[.,]5)?)\s*:\s*(?=\d+\s*,\s*\d)/u, `$1 ${weightUnit.toLowerCase()}: `)
    .replace(IN_THREE_WAYS, (_all, before: string, sets = '1') => `${before} ${sets}x21`)
    .replaceAll(PAIRS_FIRST, LASTS.test(line) ? '$&' : `$1 ${weightUnit.toLowerCase()} x `)
    .replace(SHORT_PAIR, `$1$2 ${weightUnit.toLowerCase()} per hand`)
    .replace(ON_KNEES, ' (knee)')
    // "Tempo RDL (4-1-1) 3x8"
    .replace(/^tempo\s+(\p{L}\D*?)\s*\(?(\d-\d-\d(?:-\d)?)\)?\s+(.+)$/iu, '$1 $3 tempo $2')
    .replace(BARE_PAIR, `$1$2 ${weightUnit.toLowerCase()} per hand `)
    .replace(AT_PAIR, `$1$2 ${weightUnit.toLowerCase()} per hand`)
    // "Carry 3x30 m, 60s in each hand"
    .replace(/\b(\d{2,3})s\s+(?=(?:in\s+)?each\s+hand\b)/i, `$1 ${weightUnit.toLowerCase()} `)
    .replace(BESIDES_BODY, `@ $1 ${weightUnit.toLowerCase()} `)
    .replace(DUMBBELLS, `$1$2$3$4 ${weightUnit.toLowerCase()} per hand `)
    .replace(WITH_PAIR, `@ $1 ${weightUnit.toLowerCase()} per hand`);

const MOST_LOADED_REPS = 50;
const MOST_LIFTED = 4000;

/** Nobody lifts a weight so often in one go: the numbers mean something else. */
export const isMisread = ({ exerciseData }: Pick<WrittenEntry, 'exerciseData'>) =>
  exerciseData?.some(({ setMeasurements = [] }) => {
    const valueOf = (code: string) =>
      setMeasurements?.find(({ measurementCode }) => measurementCode === code)?.measurementValue;
    const [weight, reps] = [valueOf('WEIGHT'), Number(valueOf('REPS'))];
    // A hundred swings with 16 kg are hard, and a hundred squats with 100 kg are none.
    return Boolean(weight) && reps > MOST_LOADED_REPS && reps * (Number(weight) || 100) > MOST_LIFTED;
  }) ?? false;

/**
 * What a line without a name says of the exercise above it: "5x 60 kg", "Warm-up: 40x5, 60x3" or "4 sets of 5, rest: 3
 * minutes".
 */
export function readSetsLine(written: string, reading: Reading): MoreSets | undefined {
  const { sets, rest, tempo, side, remarks, isVague, isNameless } = readSets(
    withoutEase(written),
    reading,
    1,
  );
  if (sets.length === 0 || isVague || !isNameless) return undefined;
  return {
    writtenAs: written,
    exerciseData: toImportedSets(sets, rest),
    exerciseTempo: tempo,
    exerciseNotes:
      [...new Set([...listEase(written), ...remarks, side && nameSide(side)])].filter(Boolean).join('. ') ||
      null,
  };
}

/** "5-5-3 heavy" right below "Back squat" */
export function readRepsLine(written: string, reading: Reading): MoreSets | undefined {
  const [, list = '', manner = ''] = /^(\d{1,2}(?:(?:-|\s)\d{1,2}){2,})(?:\s+(\D+))?$/.exec(written) ?? [];
  const reps = list.split(/\D/);
  const sets = list && readSetsLine(`${reps.length}x${reps.join('/')}`, reading);
  return sets ? { ...sets, writtenAs: written, exerciseNotes: manner || null } : undefined;
}

const cleanPart = (part: string) =>
  part
    .replace(
      /^[\s,;]*(?:then|and|of|de|luego|despu[eé]s)(?=\s|$)|\s(?:at|with|for|con|and|y|despu[eé]s|luego|then|first|primero|today|hoy|please|por favor|to finish(?: off)?|at the end|after(?:wards)?|al final|al terminar)\s*$/gi,
      '',
    )
    .replaceAll(/^[\s\-:,;.@=x+&/|()]+(?=\s|$)|^[\s\-:,;.@=+&/|()]+|[\s\-:,;.?@=+&/|()]+$/g, '');

const toImportedSets = (sets: readonly WrittenSet[], rest: SetsOfLine['rest']): ImportedSet[] =>
  sets.map(({ target, type, isWithoutRest = false }, index) => ({
    setNumber: index + 1,
    ...(type && { setType: type }),
    setMeasurements: Object.entries({ ...target, ...(rest && !isWithoutRest && { REST: rest }) }).map(
      ([key, measurementValue]): ImportedMeasurement => {
        const [measurementCode = '', preferredUnit = null] = key.split(':');
        return { measurementCode, preferredUnit, measurementValue };
      },
    ),
  }));

/** No exercise has a longer name. */
const MOST_WORDS = 10;
const IN_SHORT =
  /\b(?:bike|ride|rower?|erg|treadmill|cross-?trainer|swim|jog|curls|rows|raises|swings|extensions|presses)$/i;

/** "Easy run" is a run. */
const endsWithExercise = (name: string, isExercise: IsExercise) =>
  IN_SHORT.test(name) ||
  name
    .split(' ')
    .slice(-MOST_WORDS)
    .some((_word, index, words) => isExercise(words.slice(index).join(' ')));

/** "Heavy bench press" is a bench press. */
function splitManner(name: string): [name: string, manner: string] {
  const [, manner = '', rest = name] =
    /^(heavy|light|easy|slow|paused|strict|kipping|alternating|banded|tempo|speed|(?:long|tempo|steady|fast|endurance|recovery|warm[\s-]?up|cool[\s-]?down)(?=\s+(?:run|jog|walk|ride|swim|row|bike)\b))\s+(.+)$/i.exec(
      name,
    ) ?? [];
  const [, plain = rest, behind = ''] =
    /^(.+?)\s+(suaves?|liger[oa]s?|lent[oa]s?|pesad[oa]s?|body\s?weight|together|juntos|each|ea|c\/u|touch\s+and\s+go|waves?|clusters?|pyramid|ladder|piramidal|(?:en\s+)?(?:pir[aá]mide|escalera))$/iu.exec(
      rest,
    ) ?? [];
  return [plain, [manner, behind].filter(Boolean).join(', ')];
}

/** "Incline bench press (dumbbell)" names an exercise, "Squat (slow)" has a note. */
function withAside(name: string, asides: string[], isExercise: IsExercise): string {
  for (const [index, aside] of asides.entries()) {
    const words = name.split(' ');
    const full = [0, words.length, ...words.keys()]
      .map((place) => words.toSpliced(place, 0, aside).join(' '))
      .find(isExercise);
    if (!full || !aside) continue;
    asides.splice(index, 1);
    return full;
  }
  return name;
}

/** Without other gear these are done with a barbell. */
const WITH_BAR =
  /^(?:(?:incline|decline|flat|front|romanian|seated)\s+)?(?:bench(?:\s+press)?|squats?|deadlifts?|rdls?|hip\s+thrusts?|thrusters?|cleans?|snatch(?:es)?|press militar(?: sentado)?|press (?:de )?banca|press inclinado|peso muerto(?: rumano)?)$/i;
/** "4x8, 20 kg dumbbells" and "16 kg cada mancuerna" */
const BEHIND_WEIGHT =
  /\d\s*(?:kgs?|lbs?)\s+(?:(?:cada|each|per)\s+)?(mancuernas?|dumbbells?|kettlebells?)(?=[\s,.)]|$)/i;

/** "Squats holding a 12 kg kettlebell" */
const HELD =
  /\b(?:holding|with|using|con)\s+(?:an?|one|una?)\s+(?:\d+(?:[.,]\d)?\s*(?:kgs?|lbs?)\s+)?(?:kettlebell|kb|dumbbell|db|pesa|mancuerna)(?!s)/i;

/** "Sentadillas con mancuernas de 10 kg" are no squats with a barbell. */
function withGear(name: string, written: string, isExercise: IsExercise): string {
  const [, gear = ''] =
    /\s(?:con|with)\s+(?:(?:both|your|tus)\s+|2\s*(?:x[\d.,]+\s*(?:kgs?|lbs?)\s+(?=mancuernas))?)?(mancuernas?|dumbbells?|kettlebells?)(?=\s|$)/i.exec(
      written,
    ) ??
    /\dx\d[\d-]*\s+(mancuernas?|dumbbells?|kettlebells?)\s+(?=\d)/i.exec(written) ??
    (WITH_BAR.test(name) ? BEHIND_WEIGHT.exec(written) : null) ??
    [];
  const isNamed = !gear || new RegExp(`${gear.slice(0, 6)}|\\b(?:db|kb)\\b`, 'i').test(name);
  if (/^squats?$/i.test(name) && HELD.test(written)) return 'goblet squat';
  return (!isNamed && [`${name} con ${gear}`, `${gear.replace(/s$/, '')} ${name}`].find(isExercise)) || name;
}

/** "Chest press machine" is a machine chest press, and what is done on a TRX a suspension exercise. */
function withGearFirst(name: string, isExercise: IsExercise): string {
  const [, onMachine = ''] = /^(.+)\s+machine$/i.exec(name) ?? [];
  const [, hanging = ''] = /^trx\s+(.+)$/i.exec(name) ?? [];
  const known = onMachine ? [`machine ${onMachine}`, onMachine] : hanging ? [`suspension ${hanging}`] : [];
  return isExercise(name) ? name : (known.find(isExercise) ?? name);
}

/** "Zancadas 3x10, 12 kg" are no bodyweight lunges. */
function loaded(name: string, isExercise: IsExercise): string {
  const held = name.replace(/^bodyweight /i, 'Dumbbell ');
  return isExercise(held) ? held : name;
}

const EQUIPMENT =
  /^(?:db|bb|kb|dumbbells?|barbell|kettlebells?|cable|machine|smith|band|incline|flat|seated)$/i;

/** "Dumbbell or barbell row" are two rows. */
function splitChoice(name: string): string[] {
  const names = name.split(/\s+(?:or|o)\s+|\s*(?<!\bw|\d)\/\s*/i).filter(Boolean);
  const shared = names.at(-1)?.split(' ').slice(1).join(' ');
  return names.map((one) => (EQUIPMENT.test(one) && shared ? `${one} ${shared}` : one));
}
