/*
 * Widens, merges or retags the marks of one line, so that a name keeps the tools, grips and places
 * said with it and these do not count as exercises themselves. Each pass gets the marks the pass
 * before it left, while the text stays the same, so positions keep their meaning throughout.
 * Within a pass, marks are mostly folded from left to right, and the last one kept can still be
 * replaced when the next one belongs to it.
 */
import { anyOf } from '@corvanta/shared/src/text/anyOf';
import type { Mark } from '../../../marks/tags.ts';
import type { IsExercise } from '../../../values/Reading.ts';
import { isAim } from '../../../work/partWork.ts';
import type { PlanLine } from '../../Fact.ts';
import { CHOICES } from './choices.ts';
import { passLine, type Pass, reach } from './namePass.ts';
import { TOLD_NAMES } from './toldNames.ts';

const TO = String.raw`(?:with|w\/?|using|holding|on(?:to)?|off|from|at|against|into|con|en|al?|sobre|desde|contra|sin)`;
const ITS = String.raw`(?:(?:the|an?|your|my|el|la|los|las|una?|unos|unas|tus?)\s+)*`;
/**
 * Up to two free words may stand before the noun, as in "leg press machine", but none of them may
 * be a leading word. So "rows with a band" is no thing, while "with a band" is one through the
 * optional lead in IS_THING.
 */
const THINGS = String.raw`(?:(?!${TO}\s)\p{L}+\s+){0,2}${anyOf`
  dumbbells?|dbs?|(?:\p{L}+\s+)?bars?|kettlebells?|kbs?|bells?|plates?|machines?|cables?|pulley|ropes?|bands?
  box(?:es)?|bench(?:es)?|chairs?|steps?|stairs?|wall|floor|mat|balls?|towels?|stick|sofa|table|rail
  rings?|straps|belt|backpack|knees?|toes|heels|forearms|elbows
  mancuernas?|barra|banco|sillas?|pared|suelo|caj[oó]n|escal[oó]n|polea|m[aá]quina|gomas?|bandas?
  toalla|palo|pelota|mesa|rodillas|talones|codos|pause|pausa
`}(?:\s+el[aá]stic[ao]s?)?`;
/** What one trains with or on, and does nothing of by itself. */
const IS_THING = new RegExp(String.raw`^(?:${TO}\s+)?${ITS}${THINGS}$`, 'iu');
const IS_LED = new RegExp(String.raw`^${TO}\s`, 'iu');
/**
 * Needs white space after the leading word, so a text that was cut at its last word must get a
 * space before this test.
 */
const LEADS_ON = new RegExp(String.raw`(?<!\p{L})${TO}\s+${ITS}$`, 'iu');
/**
 * The lookahead takes the words only where the phrase ends: at the end, at a sign, or before a
 * final "for" or "x" that leads to the next mark.
 */
const BEHIND = new RegExp(
  String.raw`^\s+(?:work|drills?|(?:and|n|&)\s+go|${TO}\s+${ITS}${THINGS})(?=\s*(?:$|[,;:()·&+.!?]|[-–—]\s|(?:for|x|×)\s*$))`,
  'iu',
);
/**
 * Too common to be judged alone, these words count as a manner only right behind an "or" mark.
 */
const MANNER = /^(?:full|half|normal|regular|standing|seated|complet[ao]s?)$/i;
const TOOL =
  /^(?:barbell|dumbbells?|dbs?|kettlebells?|kbs?|cable|machine|smith|bands?|barra|mancuernas?|polea|m[aá]quina|gomas?)$/iu;
const GRIP =
  /^(?:\p{L}+[\s-]){0,2}(?:grip|stance)$|^(?:one|single|each|both)\s+(?:leg|arm|hand)s?$|^(?:high|low)\s+to\s+(?:high|low)$|^touch\s+(?:and|n|&)\s+go$|^agarre(?:\s+\p{L}+){1,2}$/iu;
const ON_ONE = /^(?:a|con)\s+(?:una?|dos|ambas)\s+(?:piernas?|pies?|manos?|brazos?)$/iu;
const ON_KNEE = /^(?:with\s+(?:an?\s+)?)?(?:straight|bent)\s+(?:knee|leg|arm)s?$/iu;
const SIGN = /[,;:()·&+.!?–—]/u;

/** "Snatch pull: 95% of snatch" weighs as much of another lift. */
const joinShares: Pass = (line) =>
  line.marks.reduce<Mark[]>((joined, mark) => {
    const before = joined.at(-1);
    // In "Snatch pull: 95% of snatch" the load stays as it is and a note "95% of snatch" replaces
    // the second lift. An exercise must come earlier, or the line would lose its only name.
    const isShare =
      mark.tag === 'exercise' &&
      before?.tag === 'load' &&
      joined.some(({ tag }) => tag === 'exercise') &&
      /%\s*(?:of|de)\s+(?:(?:the|your|el|la|tu)\s+)?$/iu.test(line.text.slice(before.start, mark.start));
    return isShare
      ? [...joined, { ...reach(line, mark, before.start, mark.end), tag: 'note' }]
      : [...joined, mark];
  }, []);

const HOURS = /^(?:horas?|hours?|hrs?)$/i;

/** "2 | horas" */
const joinHours: Pass = (line) =>
  line.marks.reduce<Mark[]>((joined, mark) => {
    const before = joined.at(-1);
    // The mark before must be a bare number; the two then become one time mark, "2 horas".
    return mark.tag === 'exercise' && HOURS.test(mark.text) && before && /^\W*\d+\W*$/.test(before.text)
      ? [...joined.slice(0, -1), { ...reach(line, before, before.start, mark.end), tag: 'time' }]
      : [...joined, mark];
  }, []);

const LETTER = /^\s+[YTWIL]s?\s*$/u;

/** "Hamstring stretch with a towel: 30 s" and "step-ups on a | 10 cm step" are more than their first words. */
const reachOut: Pass = (line) =>
  line.marks.reduce<Mark[]>((joined, mark, index, all) => {
    const before = joined.at(-1);
    // The name stops at a leading word, "step-ups on a", with only white space up to this mark, so
    // the note behind it is the rest of the name.
    const isTorn =
      before?.tag === 'exercise' &&
      LEADS_ON.test(`${before.text} `) &&
      !line.text.slice(before.end, mark.start).trim();
    if (isTorn && mark.tag === 'note')
      return [...joined.slice(0, -1), reach(line, before, before.start, mark.end)];
    // "Prone Y"
    const [letter = ''] = LETTER.exec(line.text.slice(mark.end, all[index + 1]?.start)) ?? [];
    // The letter must be all that stands between this name and the next mark: in "Prone Y 3x10"
    // the name grows by the two characters " Y".
    if (mark.tag === 'exercise' && letter && all[index + 1])
      return [...joined, reach(line, mark, mark.start, mark.end + letter.trimEnd().length)];
    // "Hip | work"
    const [words = ''] =
      (mark.tag === 'exercise' && BEHIND.exec(line.text.slice(mark.end, all[index + 1]?.start))) || [];
    return [...joined, words ? reach(line, mark, mark.start, mark.end + words.length) : mark];
  }, []);

const LEADS_NOTE =
  /(?:(?<!\p{L})(?:with|using|holding|while|on(?:to)?|off|from|against|mientras|con|sobre|desde|contra)|^\W*or)\s+$/iu;
const ENDS_NOTE = /^(?:\s+[\p{L}'’]+){1,5}(?=\s*(?:$|[,;:.!?()]))/u;

/** "Rows 3x8 with | the band round the door handle", and "lo que | prefieras" */
const reachNotes: Pass = (line) =>
  line.marks.map((mark, index, all) => {
    // A note whose text differs from its place in the line was reworded, and reach would overwrite
    // that wording with the raw text.
    if (mark.tag !== 'note' || line.text.slice(mark.start, mark.end) !== mark.text) return mark;
    const next = all[index + 1];
    const [lead = ''] = LEADS_NOTE.exec(line.text.slice(all[index - 1]?.end ?? 0, mark.start)) ?? [];
    // Up to the next mark, they may lead to it.
    const [end = ''] = ENDS_NOTE.exec(`${line.text.slice(mark.end, next?.start)}${next ? '|' : ''}`) ?? [];
    // Only white space is trimmed from the lead, so the note starts at the leading word itself:
    // "with the band round the door handle".
    return lead || end
      ? reach(line, mark, mark.start - lead.trimStart().length, mark.end + end.length)
      : mark;
  });

/** "Squats holding a dumbbell", "pull-ups 4x5 on the assisted machine" and "rows, narrow grip" name one exercise each. */
const joinThings: Pass = (line, isKnown) =>
  line.marks.reduce<Mark[]>((joined, mark, index, all) => {
    // The lift is the last exercise so far, while before is the last mark of any kind. They are
    // the same only if nothing, not even sets or a load, stands between the lift and this mark.
    const lift = joined.findLast(({ tag }) => tag === 'exercise');
    const before = joined.at(-1);
    // "With the band: take your foot outwards 3x12"
    if (
      (mark.tag === 'note' || mark.tag === 'exercise') &&
      before?.tag === 'exercise' &&
      IS_LED.test(before.text) &&
      IS_THING.test(before.text)
    )
      return [...joined.slice(0, -1), reach(line, before, before.start, mark.end)];
    if (mark.tag !== 'exercise' || !lift || !before) return [...joined, mark];
    // "Start with 135 on the squat and 95 on the bench"
    if (line.role === 'rule' && before.tag === 'load' && isKnown(mark.text)) return [...joined, mark];
    const ahead = line.text.slice(0, mark.start);
    const [lead = ''] = LEADS_ON.exec(ahead) ?? [];
    if (IS_THING.test(mark.text) && (lead || IS_LED.test(mark.text))) {
      // The lead is searched in the whole text ahead, so the start is held at the end of the mark
      // before to avoid an overlap.
      const start = Math.max(before.end, mark.start - lead.length);
      // "Jumps onto the box or a bench"
      if (before.tag === 'or')
        return [...joined.slice(0, -1), { ...reach(line, mark, before.start, mark.end), tag: 'note' }];
      // "Squats holding a dumbbell" becomes one name, since the thing follows directly without a
      // sign. In "pull-ups 4x5 on the assisted machine" the numbers stand between, so "on the
      // assisted machine" becomes a note.
      return before === lift && !SIGN.test(line.text.slice(lift.end, mark.start))
        ? [...joined.slice(0, -1), reach(line, lift, lift.start, mark.end)]
        : [...joined, { ...mark, tag: 'note', text: `${lead}${mark.text}`, start }];
    }
    // "Hip thrust, barbell, 4x8"
    if (TOOL.test(mark.text) && before === lift) return [...joined, { ...mark, tag: 'note' }];
    // "Side planks on your knees or full"
    if (MANNER.test(mark.text) && before.tag === 'or')
      return [...joined.slice(0, -1), { ...reach(line, mark, before.start, mark.end), tag: 'note' }];
    if (ON_KNEE.test(mark.text)) return [...joined, { ...mark, tag: 'note' }];
    // A grip that is known as an exercise in its own right stays one; other names leave here
    // unchanged.
    if (!ON_ONE.test(mark.text) && (!GRIP.test(mark.text) || isKnown(mark.text))) return [...joined, mark];
    // "Pull-ups 3x8, wide grip 3x8"
    const isOther =
      joined.slice(joined.indexOf(lift)).some(isAim) && all.slice(index + 1, index + 2).some(isAim);
    // Takes "with both legs" or "a dos piernas" off the lift, which would contradict the
    // one-legged way that is joined to it.
    const name = lift.text.replace(/\s+(?:(?:with\s+)?both|(?:a|con)\s+dos)\s+\p{L}+$/iu, '');
    return [
      ...joined,
      isOther
        ? { ...mark, text: ON_ONE.test(mark.text) ? `${name} ${mark.text}` : `${mark.text} ${name}` }
        : { ...mark, tag: 'note' },
    ];
  }, []);

const ENDS = new RegExp(String.raw`\s+(?:to|${TO})(?:\s+(?:the|an?|your|my|el|la|los|las|una?))*\s*$`, 'iu');

/** "Reverse lunge holding | 10 lb" */
const dropEnds: Pass = (line) =>
  line.marks.map((mark) => {
    const [end = ''] = (mark.tag === 'exercise' && ENDS.exec(mark.text)) || [];
    // The end moves back by as much as the text loses: "Reverse lunge holding" gives up eight
    // characters, the space included.
    return end ? { ...mark, text: mark.text.slice(0, -end.length), end: mark.end - end.length } : mark;
  });

/**
 * The order matters: reachOut finds torn names by the leading word at their end, so dropEnds may
 * cut such words only after it. reachNotes comes behind joinThings and so also sees the notes made
 * there.
 */
const PASSES: readonly Pass[] = [
  joinHours,
  joinShares,
  ...CHOICES,
  ...TOLD_NAMES,
  reachOut,
  joinThings,
  reachNotes,
  dropEnds,
];

/** The line with its names as people say them: with the tools, places and ways that belong to them. */
export const wholeNames = (line: PlanLine, isExercise: IsExercise): PlanLine =>
  passLine(PASSES, line, isExercise);
