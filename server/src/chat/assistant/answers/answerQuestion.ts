import { mayNeedCare } from '@corvanta/shared/src/health/care/readCare';
import { isGrowing, whyNotLose } from '@corvanta/shared/src/food/nutrition-target/weightAdvice';
import { isYoung } from '../../../account/isYoung.ts';
import { readPerson } from '../../../food/nutrition/readPerson.ts';
import { readAge } from '../../../training/generation/words/readTrainee.ts';
import { CONDITION } from '../../../understanding/conditions.ts';
import { toEnglishRequest } from '../../../understanding/toEnglishRequest.ts';
import { toLink } from '../../../utils/toLink.ts';
import type { Entry } from '../../questions/readBook.ts';
import { type Guess, readQuestion } from '../../questions/readQuestion.ts';
import type { Answer } from '../Answer.ts';
import { offerWishes } from '../follow-ups/offerClosest.ts';
import type { Turn } from '../Turn.ts';
import { isAboutSomebodyElse } from '../understand/readSomebodyElse.ts';
import { beginsQuestion } from '../understand/readWish.ts';
import type { Wish } from '../understand/Wish.ts';
import { giveCare } from './giveCare.ts';
import { tellFact } from './tellFact.ts';

/** From here on, hardly anybody means something else. */
const SURE = 0.8;
const LIKELY = 0.45;
/** Below it, nobody knows. */
const POSSIBLE = 0.1;

/** These are easily heard by mistake: "How do I tone my arms?" wants no workout yet. */
const MISTAKEN: readonly Wish['kind'][] = [
  'workout',
  'training',
  'program',
  'route',
  'sore',
  'rests',
  'dish',
  'foodGoal',
  'weightGoal',
];

/** Whether it asks the question, and what else was heard is a mistake. */
function isMistaken({ own, text, wish }: Turn, likely: number): boolean {
  const isQuestion = beginsQuestion(text) || own.trim().endsWith('?');
  // Whoever names the weight that they want has it worked out.
  if (!isQuestion || (wish.kind === 'weightGoal' && /\d/.test(own))) return false;
  const isWritten = likely === 1; // it stands in the book, word for word
  return (likely > SURE && MISTAKEN.includes(wish.kind)) || (isWritten && wish.kind === 'progress');
}

/** What a coach says to what people ask one. Null where they want something else, or nobody knows what. */
export function answerQuestion(turn: Turn): Answer | null {
  const { asked, own, wish } = turn;
  const guesses = readQuestion(own);
  const [best] = guesses;
  if (!best) return null;
  const isChosen = asked?.about === 'wish' && asked.wishes.includes(own);
  if (isChosen && best.likely === 1) return tell(turn, best.entry);
  if (wish.kind === 'care') {
    if (best.likely < SURE || best.entry.care !== wish.about) return null;
    const [first, then] = [giveCare(turn, wish.about), tell(turn, best.entry)];
    return { ...first, text: `${first.text} ${then.text}` };
  }
  if (wish.kind !== 'unclear') return isMistaken(turn, best.likely) ? tell(turn, best.entry) : null;
  // Whoever only talks hardly ever asks one.
  if (best.likely > (wish.isTalk && isQuestion(best.entry) ? SURE : LIKELY)) return tell(turn, best.entry);
  const isOther = wish.isTalk || isAboutSomebodyElse({ ...turn, isKnown: () => false });
  return best.likely > POSSIBLE && !isOther ? offerQuestions(turn, guesses.slice(0, 2)) : null;
}

const isQuestion = ({ en }: Entry) => en.question.endsWith('?');

function tell(turn: Turn, entry: Entry): Answer {
  const { asker, own, wish } = turn;
  const { answer, careful, offer } = entry[asker.language];
  const isCareful = careful !== undefined && needsCare(turn);
  const said = (isCareful ? careful : answer).replaceAll(/\s*\{(\w+)\}/g, (_, name: string) => {
    const fact = tellFact(asker, name);
    return fact && ` ${fact}`;
  });
  const text = [
    said,
    !isCareful && entry.page && toLink(...entry.page.split('/')),
    wish.kind !== 'care' &&
      mayNeedCare(own) &&
      asker.t('If somebody feels unwell, ask a doctor, and in an emergency call your emergency number.'),
  ];
  return {
    text: text.filter(Boolean).join(' '),
    ...(offer && !isCareful && offerWishes(asker.t('What shall I do?'), [offer], 'offer')),
  };
}

/** What somebody only tells is no question to choose. */
function offerQuestions({ asker }: Turn, guesses: readonly Guess[]): Answer | null {
  const questions = guesses
    .filter(({ entry }) => isQuestion(entry))
    .map(({ entry }) => entry[asker.language].question);
  return questions.length > 0
    ? {
        text: asker.t('I’m not sure what you mean.'),
        ...offerWishes(asker.t('What would you like to know?'), questions),
        leaves: [{ about: 'unclear' }],
      }
    : null;
}

/** Nobody is told to eat less or to take anything who grows, weighs too little, is with child or finds food a burden. */
function needsCare({ asker: { context, account, userId }, own, open }: Turn): boolean {
  const told = toEnglishRequest(own).toLowerCase();
  const age = readAge(told);
  return (
    isYoung(context, account) ||
    whyNotLose(readPerson(context, userId)) !== null ||
    open.some(({ about }) => about === 'eating') ||
    (age !== undefined && isGrowing({ age })) ||
    CONDITION.test(told)
  );
}
