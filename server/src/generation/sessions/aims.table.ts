import type { Exercise } from '@corvanta/shared/src/exercises/Exercise';
import { mainGroupOf } from '../exercises/mainMuscle.ts';
import { isForBalance } from '../exercises/movements.ts';
import type { Rule } from '../words/findMeanings.ts';
import { ALSO_RIDDEN } from '../words/readMinutes.ts';
import { isForCardio, isForEndurance, isJump, isStretch } from './tellKinds.ts';

export type IsFor = (exercise: Exercise) => boolean;

/** Only strong legs are fast. */
export const FAST =
  /\b(?:explosive\w*|faster|quicker|vertical|jump\w* higher|higher jump|explosiv[oa]s?|m[aá]s r[aá]pid[oa])\b/i;

/** What is stiff is loosened, too, whatever else is trained. */
export const STIFF = /\b(?:neck|cuello|stiff|tight|deeper|r[ií]gid[oa]s?|tens[oa]s?|cargad[oa]s?)\b/i;

/** The knees and the hips bend under the body, as on stairs. */
export const isForStanding: IsFor = ({ exerciseCode }) =>
  /(?:SQUAT|LUNGE|LEG\.PRESS|STEP\.UP|THRUSTER)$/.test(exerciseCode);

/** "Core and mobility" and "strength and balance" are both. */
export const ALSO: readonly Rule<IsFor>[] = [
  [/(?<!\bno )\b(?:mobility|stretch(?:es|ing)?|movilidad|estirar|estiramientos)\b/i, isStretch],
  [/\b(?:balance|equilibrio)\b(?! ball)/i, isForBalance],
  [
    /(?<!\b(?:my|the|after|from|before|since|no) )\b(?:run|jog|bike|ride|treadmill|rower|rowing|elliptical|walk)(?: \d+ ?(?:k|km|min\w*))? (?:and|&|\+|then|plus)\b/i,
    isForCardio,
  ],
  [/\b(?:jumps?|jumping|plyo\w*|saltos?)\b(?! rope)/i, isJump],
  // "So that I can do a push-up"
  [
    /(?<!\b(?:no|not|hate|without|hurts?|skip)\b[^,.;]*)\bpush[- ]?ups?\b(?! (?:hurt|bother))/i,
    ({ exerciseCode }) => exerciseCode.includes('PUSH-UP'),
  ],
  [ALSO_RIDDEN, isForEndurance],
  [
    /(?<!\b(?:no|not|without|sin)\b[^,.;]*)\b(?:(?:jump|skipping) ?rope|cuerda de saltar|comba)\b/i,
    ({ exerciseCode }) => exerciseCode.startsWith('JUMP.ROPE'),
  ],
  [/\b(?:rotator cuffs?|manguito\w*)\b/i, ({ exerciseCode }) => exerciseCode.endsWith('ROTATION')],
  [/\blower (?:chest|pecs?)\b/i, ({ exerciseCode }) => /^DECLINE.*PRESS|DIP$/.test(exerciseCode)],
  [/\b(?:side|lateral|middle) delts?\b/i, ({ exerciseCode }) => exerciseCode.endsWith('LATERAL.RAISE')],
  [/\bupper (?:chest|pecs?)\b/i, ({ exerciseCode }) => exerciseCode.startsWith('INCLINE')],
  [
    /(?<!\b(?:hurts?|pain|bothers?|duelen?)\b[^.;]*)\b(?:up|climb\w*|manage|subir)(?: the| las)? (?:stairs|escaleras)\b/i,
    ({ exerciseCode }) => /STEP\.UP|CALF\.RAISE|MARCH/.test(exerciseCode),
  ],
  [/\b(?:stronger|strength) for walking\b/i, isForStanding],
  // What holds it in its place
  [
    /\bhip replace\w+|\b(?:new|artificial) hip\b/i,
    ({ exerciseCode }) => /ABDUCTION|CLAMSHELL|SIDE\.STEP/.test(exerciseCode),
  ],
  [FAST, (one) => isJump(one) || /THROW|SLAM|SWING|CLEAN|SNATCH/.test(one.exerciseCode)],
  [
    /\b(?:golf\w*|rotation\w*|twisting|rotaci[oó]n)\b/i,
    ({ exerciseCode }) => /WOODCHOP|ROTATIONAL|TWIST|OPEN\.BOOK/.test(exerciseCode),
  ],
  [/\bboxing\b/i, ({ exerciseCode }) => exerciseCode === 'SHADOWBOXING'],
  // Whoever gets up from the floor does it over one knee.
  [
    /\b(?:off|from|on) the floor\b.*\bget up\b|\b(?:get|getting) (?:back )?up (?:off|from) the floor\b|\blevantar\w* del suelo\b/i,
    ({ exerciseCode }) => /SPLIT\.SQUAT|LUNGE|STEP\.UP|GET-UP/.test(exerciseCode),
  ],
];

/** "Tight hamstrings" want these stretched. */
const STRETCHED: readonly (readonly [RegExp, group: string])[] = [
  [/\b(?:hamstrings?|isquio\w*)\b/i, 'HAMSTRINGS'],
  [/\b(?:hips?|caderas?)\b/i, 'GLUTES_AND_HIPS'],
  [/\b(?:quads?|cu[aá]driceps)\b/i, 'QUADS'],
  [/\b(?:calves|calf|gemelos|pantorrillas?)\b/i, 'CALVES_SHINS'],
];

/** "My hips are tight" */
export const STIFF_PARTS: readonly Rule<IsFor>[] = [
  ...STRETCHED.map(
    ([words, group]) => [words, (one: Exercise) => isStretch(one) && mainGroupOf(one) === group] as const,
  ),
  [/\b(?:neck|cuello|cervical(?:es)?)\b/i, ({ exerciseName }) => /neck|chin tuck/i.test(exerciseName)],
];

/** "Stretching and a little core" */
export const BESIDE_STRETCHES: readonly Rule<IsFor>[] = [
  ...STIFF_PARTS,
  [/\b(?:core|abs|abdom\w+)\b/i, ({ exerciseTags }) => exerciseTags?.includes('ABS_CORE') === true],
];
