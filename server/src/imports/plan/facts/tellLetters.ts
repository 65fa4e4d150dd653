import type { PlanLine } from '../Fact.ts';
import { type Now, tell } from './Now.ts';

/** "PPL rest PPL rest", "PPLPPL, Sunday off" and "PPLR" below "push", "pull" and "legs" tell in which order these are done. */
export function tellLetters(now: Now, line: PlanLine): boolean {
  const titles = new Set(
    now.facts.flatMap(({ is, head }) => (is === 'day' && head?.title ? head.title : [])),
  );
  const letters = [...titles].map(([first = '']) => first.toUpperCase()).join('');
  if (!/^[A-QS-Z]{2,}$/.test(letters)) return false;
  // "PPL, rest 2 min between sets" is no day of rest.
  const rest = String.raw`(?:rest|off|descanso)(?!\p{L}|\s+(?:\d|between|for|entre))`;
  const order = new RegExp(String.raw`(?<!\p{L})${letters}(?:${letters}|R|\W+|${rest})*(?!\p{L})`, 'u');
  const days = order.exec(line.text)?.[0].match(/rest|off|descanso|[A-Z]/g) ?? [];
  const cycle = days.map((day) => /^[A-QS-Z]$/.test(day));
  const isCycle = cycle.includes(false);
  if (isCycle) tell(now, line, {}, { is: 'often', often: { isInTurn: true, cycle } });
  return isCycle;
}
