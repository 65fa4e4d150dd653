import type { Answer, WeightGoal } from '../Answer.ts';
import { tellGoalsPage, tellWeightGoal } from '../answers/tellWeightGoal.ts';
import type { Asker } from '../Asker.ts';
import type { Further } from './Further.ts';
import { weighFurther } from './weighFurther.ts';

const NUMBER_OR_DAY =
  /\d|\b(?:jan|feb|mar|apr|may|jun|jul|aug|sep|oct|nov|dec|ene|abr|ago|dic|summer|verano)/i;

const SET_IT = /\b(?:set|save|do it|yes|yep|ponl[ao]|gu[aá]rdal[ao])\b|^s[ií](?!\p{L})/iu;

/** "Make that June" */
export function goOnWithWeightGoal(asker: Asker, goal: WeightGoal, further: Further): Answer | null {
  const { own, wish, isLatest } = further;
  const { isSaid } = weighFurther(further);
  if (!isLatest) return null;
  if (!NUMBER_OR_DAY.test(own)) return SET_IT.test(own) ? tellGoalsPage(asker) : null;
  const isWhole = wish.kind === 'weightGoal' && /\d/.test(own);
  const isOpen = ['unclear', 'thanks', 'weightGoal'].includes(wish.kind) || isSaid('change');
  return isOpen && !isWhole ? tellWeightGoal(asker, further, goal) : null;
}
