import type { UserPrivateMeta } from '@corvanta/shared/src/account/UserInfo';
import { anyOf } from '@corvanta/shared/src/text/anyOf';
import { readWishes } from '../../understanding/readWishes.ts';
import { JUST_HURT } from './words/sore.table.ts';

const PAIN =
  '(?:pain|sore|ach(?:e|es|y|ey|ing)\\b|stiff|tight|discomfort|hurt|tender|cranky|irritat|dolor|molest)';
const LIFTED =
  '(?:bench|press|squat|curl|push[- ]?up|pull[- ]?up|chin[- ]?up|deadlift|dip|lunge|row|run|jump|skull)';
const BEARABLE = [
  // "A bit sore", "slight pain", "hurts a little"
  new RegExp(
    `\\b(?:slight(?:ly)?|mild(?:ly)?|minor|a (?:little|bit|touch)|bit|un poco)(?: of)?(?: \\w+)? ${PAIN}|\\b${PAIN}\\w* (?:a (?:little|bit|touch)|slightly|un poco)\\b|\\b(?:twinges?|niggl\\w*)\\b`,
    'i',
  ),
  // "Hurts when I bench"
  new RegExp(`\\b(?:${PAIN}|pinch)\\w*[^.;,]* (?:when i|if i|doing|during|on|with) [^.;,]*\\b${LIFTED}`, 'i'),
  // "Old injury, fine now"
  new RegExp(
    anyOf`
      \bold (?:\w+ ){0,3}(?:injur\w*|tear|hernia\w*|surgery)\b
      \b(?:fine|good|ok(?:ay)?|healed|recovered) now\b
      \bno pain (?:right )?(?:now|any ?more|today|at the moment)\b
      \bpain[- ]free\b
      \b(?:injury|tear|torn|disc|surgery|hernia\w*)\b[^.;]*\byears ago\b
    `,
    'i',
  ),
];
const IS_FRESH =
  /\b(?:flar\w*|acting up|since (?:yesterday|last night|this morning|\w+day)|swollen|acute|slowly|sprain\w*|(?:surgery|operat\w*|replace\w*)\b[^.;]*\b(?:weeks?|months?))\b/i;
/** They are heavy, though nobody says so. */
const FEW_REPS = /\b(?:531|5\/3\/1|singles|doubles|triples|[3-8] ?x ?[1-5])\b/i;
const LATE_AGE = 65;

/** Whoever knows how to lift trains on with a little pain, or an old one, and may want it heavy all the same. */
export const bearsMuch = (
  text: string,
  injuries: readonly string[],
  { experienceLevel, age }: UserPrivateMeta,
): boolean =>
  injuries.length > 0 &&
  !injuries.includes('Pregnancy') &&
  experienceLevel !== 'Beginner' &&
  (age ?? 0) < LATE_AGE &&
  ![IS_FRESH, JUST_HURT].some((words) => words.test(text)) &&
  ([...BEARABLE, FEW_REPS].some((words) => words.test(text)) || readWishes(text).has('heavy'));
