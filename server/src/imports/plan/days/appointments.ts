import { hasTag } from '../../marks/MarkedLine.ts';
import { AIMS } from '../../marks/tags.ts';
import { NAMED_DAYS, readWeekdays } from '../heads.ts';
import type { PlanLine } from '../Told.ts';

const MET =
  /(?<!\p{L})(?:class(?:es)?|matche?s?|games?|football|soccer|rugby|basketball|netball|hockey|tennis|padel|climb(?:ing)?|danc(?:e|ing)|boxing|(?:gym|pt|team|squad|our|group)\s+sessions?|(?:with|at)\s+(?:me|us|the\s+(?:club|team|group))|clases?|partidos?|f[uú]tbol|baloncesto|tenis|p[aá]del|escalada|conmigo|con\s+(?:nosotros|el\s+(?:club|equipo|grupo)))(?!\p{L})/iu;
const IS_OVER =
  /\?|(?<!\p{L})(?:great|lovely|good|nice|well\s+done|saw|met|was|were|last|yesterday|went|did|hope|luck|know|enhorabuena|suerte|ayer|pasad[ao]|estuvo|fue|vimos|hicimos)(?!\p{L})/iu;
/** "Do this on Monday before your class" and "Tuesdays with me, Fridays by yourself" */
const IS_SESSION =
  /(?<!\p{L})(?:(?:do|haz)\s+(?:this|these|it|esto)|h[aá][zg]a?l[oa]s?|(?:on|by)\s+your(?:\s+own|self)|sol[oa]|tu\s+cuenta|not?|don['’]?t|(?:an?|per|cada)\s+week|before|after|antes|despu[eé]s|instead|if|si)(?!\p{L})/iu;

const DAYS = new RegExp(String.raw`(?<!\p{L})${NAMED_DAYS}`, 'giu');

/** The day on which somebody does what the plan leaves to others: "Thursdays are for your gym session", "football on Saturday". */
export function listAppointments(line: PlanLine): number[] {
  const [day, ...others] = line.text.match(DAYS) ?? [];
  // "Train on Monday and Friday, football on Saturday" plans the sessions, too.
  return day &&
    others.length === 0 &&
    ['talk', 'rule'].includes(line.role) &&
    MET.test(line.text) &&
    !IS_OVER.test(line.text) &&
    !IS_SESSION.test(line.text) &&
    !hasTag(line, ...AIMS, 'sets', 'load', 'step', 'week', 'title', 'often')
    ? readWeekdays(day)
    : [];
}
