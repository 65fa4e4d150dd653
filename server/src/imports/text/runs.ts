import { readDayHeader, readLength, readWeekHeader } from '../lines/planHeaders.ts';
import { cleanLine, HAS_SETS, isRule } from '../lines/planLines.ts';
import type { IsExercise } from '../sets/Reading.ts';
import { saysOnlySets } from '../sets/readSets.ts';
import { findOnlyWay, findWay } from './ways.ts';

/** How somebody runs, and what runs are called. */
const MANNERS =
  /\b(?:very|really|nice\s+and|muy|light|paddl(?:ing|e)|relaxed|gentle|comfortable|tranquil[oa]s?|c[oó]mod[oa]s?|despacio|easy|long|steady|tempo|slow|fast|recovery|hard|run|suaves?|larg[oa]|lent[oa]|r[aá]pid[oa]|a\s+tope|a\s+fondo|jog|(?:z|zone\s*|zona\s*)\d|endurance|speed|intervals?|[sbr]pm|threshold|umbral|moderate|resistencia|moderad[oa]|(?:in\s+)?between|entre\s+medias|de\s+fondo|strides|rectas|progresiones|race(?:\s+day)?|time\s+trial|(?:half[\s-]|media\s+)?marat(?:h)?[oó]n|warm[\s-]up|cool[\s-]down|rodaje|tirada|series|carrera|warm-?up|cool-?down|(?<=\+\s*)(?:movilidad|t[eé]cnica)|enfriar|calentar|soltar|vuelta\s+a\s+la\s+calma)\b/gi;

const ON_FOOT =
  /\b(?:run(?:s|ning)?|jog(?:ging)?|track|strides|correr|carrera|trot(?:e|ar)|rodaje|pista|fartlek)\b|\d\s*km?\b/i;
const HARD = /\b(?:hard|fast|all[\s-]out|fuertes?|r[aá]pid[oa]s?|a\s+tope|a\s+fondo)\b/i;
/** "5 min walk / easy jog" */
const WALK_OR_JOG = /\s(?:easy\s+)?walk(?:ing)?\s*(?:\/|or)\s*(?:easy\s+)?jog(?:ging)?$/i;
const WAY = /\d\s*(?:km?|mi(?:les?)?|m)\b/i;
const MOST_LINES = 150;

/** "30 min easy" below "Run (Wed)" */
export const saysOnlySetsOfRun = (line: string): boolean => saysOnlySets(line.replaceAll(MANNERS, ''));

/** Whether a text asks for nothing but running: then "10 min cool-down" is run, too. */
function isOnlyRun(text: string): boolean {
  const lines = text.split('\n').filter((line) => /\d/.test(line));
  if (lines.length > MOST_LINES) return false;
  let isFast = ON_FOOT.test(text);
  return (
    lines.every((written) => {
      const line = cleanLine(written);
      const work = readWeekHeader(line)?.rest ?? line;
      // "10k plan, 5 weeks"
      if (!/\d/.test(work) || readLength(work) || isRule(work)) return true;
      const asked = readDayHeader(work)?.rest || work;
      const isRepeated = /^\d+x\d+\s*(?:m|km)\b/i.test(asked);
      isFast ||= isRepeated || HARD.test(asked);
      return isRepeated || ON_FOOT.test(asked) || saysOnlySetsOfRun(asked);
    }) && isFast
  );
}

/** Names what is run, or rowed, in "6x400m, 90 s jog" and "12 km easy". Undefined for any other line. */
export function createRunNamer(text: string, isExercise: IsExercise): (line: string) => string | undefined {
  const [opening = ''] = text.trim().split('\n');
  // "Row workout" says it of all distances below.
  const way =
    (HAS_SETS.test(opening) ? undefined : findWay(opening)) ??
    findOnlyWay(text, isExercise) ??
    (findWay(text) === 'bike' ? 'bike' : 'run');
  const isTimed = way !== 'run' || isOnlyRun(text);
  return (written) => {
    // "Marathon (42.2 km)"
    const [said = ''] = WALK_OR_JOG.exec(written) ?? [];
    const line = (said ? written.replace(said, ' easy') : written).replace(
      /^([\p{L}\s-]+)\((\d[^()]*)\)$/u,
      '$1$2',
    );
    // "8x50 m, 4x200 m" is a session of several parts.
    if (/\dx\d.*\dx\d/.test(line)) return undefined;
    const isRun = WAY.test(line) || (isTimed && /\d\s*(?:min|h|s\b|')/i.test(line));
    if (!isRun || !saysOnlySetsOfRun(line) || /^[^,]*\b(?:run|jog)\b/i.test(line)) return undefined;
    return `${way} ${line.replace(/^(?:(?:tirada|rodaje|series|carrera)\s+)?((?:\p{L}+\s+)*)(\d.*)$/iu, '$2 $1').trim()}${said && ` (${said.trim()})`}`;
  };
}
