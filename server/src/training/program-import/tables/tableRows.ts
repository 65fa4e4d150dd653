/** What a column holds, by the words of its head. */
const COLUMNS = {
  order: /^(?:set\s*)?(?:order|number|station|#|no\.?|nr\.?|estaci[oó]n)$/i,
  phase: /^(?:phase|block|(?:meso)?cycle|fase|bloque|(?:meso)?ciclo)$/i,
  week: /^(?:week|wk|semana)$/i,
  day: /^(?:day|weekday|session|date|workout\s*name|d[ií]a|sesi[oó]n|fecha)$/i,
  /** How it grows. */
  step: /progress|increase|increment|aumento|subida/i,
  name: /exercise|movement|activit|actividad|\blift|workout|ejercicio|movimiento|^entren(?:o|amiento)$/i,
  work: /^(?:sets?|series?)\s*(?:x|×|&|and|y|\/)\s*rep(?:s|eticiones)?$|^(?:this\s+week|today|esta\s+semana|hoy)$/i,
  /** One of several, a column for each. */
  each: /^(?:set|serie)\s*#?\d+$/i,
  sets: /^(?:sets?|series?)\b/i,
  rir: /\brir\b|reserve|reserva/i,
  reps: /^(?:work|trabajo)$|rep|time|duration|distance|tiempo|duraci[oó]n|distancia/i,
  weight:
    /weight|\bload|kg|lbs?\b|intensity|%|peso(?!\s+muerto)|carga|intensidad|^(?:dumbbells?|kettlebells?|mancuernas?|pesas?)$/i,
  rest: /rest|break|descanso|pausa/i,
  rpe: /rpe/i,
  tempo: /tempo|cadencia/i,
  notes: /note|comment|cue|nota|observaci[oó]n|comentario/i,
} as const;

export type Column = keyof typeof COLUMNS;
export type Cells = Partial<Record<Column, string>>;

/**
 * The first pattern that fits wins, so the order of COLUMNS is a rule: "Reps in reserve" has to
 * meet rir before reps, "Set 1" each before sets, and "Workout name" day before name. Undefined
 * means that the text is no known head, which callers also use to tell titles from columns.
 */
export const toColumn = (cell: string) =>
  (Object.keys(COLUMNS) as Column[]).find((column) => COLUMNS[column].test(cell));

/** A row as people would type it: "Squat 4x5 @ 60 kg". */
export function writeRow({
  order = '',
  name = '',
  each,
  work = each,
  sets,
  reps,
  weight,
  rest,
  rpe,
  rir,
  tempo,
  notes,
  step,
}: Cells): string {
  // A list in one cell becomes one target: 3 sets of "12, 10, 8" are written "3x12/10/8".
  const aims = reps?.replaceAll(/\s*,\s*/g, '/');
  // A cell that holds the whole work goes before separate sets and reps. A lone "3" needs its
  // word, "3 sets" or "10 reps", or nobody could tell which column it came from.
  const written =
    work ??
    (sets && aims
      ? `${sets}x${aims}`
      : sets
        ? `${sets}${/^\d+$/.test(sets) ? ' sets' : ''}`
        : aims && `${aims}${/^\d+$/.test(aims) ? ' reps' : ''}`);
  // Empty values drop out at the filter, so a row may have any of its columns missing. A bare "60"
  // is written "weight: 60", and "60 kg" as "@ 60 kg". A step of "2.5 kg" ends as "+2.5 kg each
  // week".
  return [
    // "A1" and "A2" are done in turn.
    /^[a-f]\d$/i.test(order) && order,
    // "Press, incline", and not "carry, 2 x 20 kg"
    name.replace(/^([^,\d]+),\s*([^\d]+)$/, '$2 $1'),
    written,
    weight && (/^\d+(?:[.,]\d+)?$/.test(weight) ? `weight: ${weight}` : `@ ${weight}`),
    rpe && (/%|kg|lb/i.test(rpe) ? rpe : `RPE ${rpe}`),
    rir && `RIR ${rir}`,
    tempo && `tempo ${tempo}`,
    rest && `rest ${rest}`,
    notes && `(${notes})`,
    step &&
      (/^\+?\s*\d[\d.,]*\s*(?:%|\p{L}+)$/u.test(step) ? `+${step.replace(/^\+\s*/, '')} each week` : step),
  ]
    .filter(Boolean)
    .join(' ');
}
