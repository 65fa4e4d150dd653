/** What a line may say of all exercises beside a number, and nothing else. */
const WORDS =
  /^(?:all|every|everything|each|todo|todos|todas|cada|exercises?|lifts?|movements?|sets?|ejercicios?|series?|workout|session|circuit|training|entreno|entrenamiento|sesi[oó]n|circuito|with|use|using|do|keep|usa|usamos|haz|con|de|a|an|one|the|un|una|el|la|los|las|for|on|of|at|para|en|dumbbells?|dbs?|kettlebells?|kbs?|barbell|mancuernas?|bells?|pesas?|rusas?|barra|weights?|pesos?|only|just|today|your|both|the|same|s[oó]lo|hoy|tus)$/i;
const ALL = /(?<!\p{L})(?:all|every|everything|each|tod[ao]s?|cada)(?!\p{L})/iu;
/** "Kettlebell workout" and "kettlebell only" say it of all, too. */
const SESSION =
  /(?<!\p{L})(?:only|s[oó]lo|workout|session|circuit|training|entreno|entrenamiento|sesi[oó]n|circuito)(?!\p{L})/iu;
const WEIGHT = /(?<![\dx+]\s?|\d[.,]|-)(\d+(?:[.,]\d+)?)\s*(kgs?|kilos?|lbs?|pounds?)(?!\p{L})/iu;
const REPS = /(?<![\d.,x+-]\s?)(\d{1,2}(?:\s*-\s*\d{1,2})?)\s*(?:reps?|repetitions|repeticiones)(?!\p{L})/iu;

export interface AimsOfAll {
  weight?: { amount: number; unit: 'KG' | 'LB' };
  reps?: string;
  /** What else the line says. */
  rest: string;
}

/** "Use a 16 kg bell if you can, 12 if not" */
const USES =
  /^(?:use|grab|take|usa|coge)\s+(?:an?\s+|una?\s+|your\s+)?\d+(?:[.,]\d+)?\s*(?:kgs?|kilos?|lbs?|pounds?)\s+(?:bells?|kettlebells?|dumbbells?|mancuernas?|pesas?)(?!\s+(?:for|on|para|en)\s)/i;

/** "Here's the week, all with your 5 kg dumbbells, nothing over 25 min" */
const WITHIN = /(?<=[,.!:]\s+)(?:all|everything|todo)\s+(?:with|con)\s[^,.!;]*(?=[,.!;])/i;

/** "Kettlebell workout - 20 kg", "all with 10 kg dumbbells" and "all 10-12 reps", said once for exercises that tell none. */
export function readAimsOfAll(written: string): AimsOfAll | undefined {
  const [within] = WITHIN.exec(written) ?? [];
  const [uses] = USES.exec(written) ?? [];
  const aims = readAims(within ?? (uses ? `all with ${uses.replace(/^\S+\s+/, '')}` : written));
  return aims && (within ?? uses) ? { ...aims, rest: written } : aims;
}

function readAims(line: string): AimsOfAll | undefined {
  const [weight, reps] = [WEIGHT, REPS].map((aim) => aim.exec(line));
  const rest = line.replace(weight?.[0] ?? '', ' ').replace(reps?.[0] ?? '', ' ');
  const isOfAll = ALL.test(rest) || (weight && SESSION.test(rest));
  const areKnown = (rest.match(/[\p{L}\d]+/gu) ?? []).every((word) => WORDS.test(word));
  if (!(weight ?? reps) || !isOfAll || !areKnown) return undefined;
  return {
    rest: SESSION.test(rest) ? rest.replaceAll(/\s+/g, ' ').replaceAll(/^[\s:,.-]+|[\s:,.-]+$/g, '') : '',
    ...(weight && {
      weight: {
        amount: Number(weight[1]?.replace(',', '.')),
        unit: /^[lp]/i.test(weight[2] ?? '') ? ('LB' as const) : ('KG' as const),
      },
    }),
    ...(reps && { reps: (reps[1] ?? '').replaceAll(' ', '') }),
  };
}

/** Nobody holds a weight in these unless it is said of them. */
export const IS_BODYWEIGHT =
  /push-?\s?ups?|press-?\s?ups?|pull-?\s?ups?|chin-?\s?ups?|sit-?\s?ups?|\bdips?\b|burpee|plank|jump|crunch|climber|\bhang|handstand|hollow|superman|bird|dead bug|leg raise|stretch|\bbridge|inverted|bodyweight|air squat|step-?\s?ups?|\brun/i;
