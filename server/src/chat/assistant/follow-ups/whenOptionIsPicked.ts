import { noteAvoided } from '../../../food/meal-plans/noteAvoided.ts';
import { planRoute } from '../answers/planRoute.ts';
import type { Step } from '../Turn.ts';
import { readRoute } from '../understand/readRoute.ts';
import { YES } from './findByPlace.ts';
import { takeOption } from './goOnWithTraining.ts';

const NO = /^(?:no|nope|not)\b/;

/** A press on what was offered, or the same in other words. */
export const whenOptionIsPicked: Step = ({ asker, asked, wish, ...said }) => {
  const own = said.own.trim().toLowerCase();
  const text = said.text.trim().toLowerCase();
  if (asked?.about === 'training') {
    const pressed = asked.options.find(({ prompt }) => prompt.toLowerCase() === own);
    return pressed ? takeOption(asker, pressed) : null;
  }
  if (wish.kind === 'care') return null;
  if (asked?.about === 'avoids') {
    if (YES.test(text)) return noteAvoided(asker, asked.foods);
    return NO.test(text) ? { text: asker.t('Alright, I leave it as it is.') } : null;
  }
  if (asked?.about === 'start') {
    const start = asked.starts.find(({ name }) => own.includes(name.toLowerCase()));
    return start ? planRoute(asker, asked.route, start) : null;
  }
  if (asked?.about !== 'distance') return null;
  const named = asked.distances.find(({ name }) => name.toLowerCase() === own)?.meters;
  const meters = named ?? readRoute(text.replace(/(\d)(?=[a-z])/g, '$1 ')).meters;
  return meters ? planRoute(asker, { ...asked.route, meters }) : null;
};
