import type { Ask, Move, Session } from './Session.ts';

const LEVELS = { B: 'Beginner', I: 'Intermediate', A: 'Advanced' } as const;
const ASK = /^([MF]) ([BIA]) (\d+) \| (.+)$/;
const MOVE = /^(\+ )?(.+?)(?: (\d+)x(\d+)(s|min)?| (\d+)(s|min)?)(?: rest (\d+)(s|min))?(?: \(([\w ]+)\))?$/;

/** A session as it is written, from behind "###". */
export function readSession(text: string): Session {
  const [head = '', ...lines] = text.split('\n').map((line) => line.trim());
  return {
    minutes: Number(/\d+/.exec(head)?.[0]),
    rounds: Number(/(\d+) rounds/.exec(head)?.[1]) || null,
    effort:
      /\b(light|heavy)\b/.exec(head)?.[1] === 'light' ? 'light' : /\bheavy\b/.test(head) ? 'heavy' : null,
    asks: lines.flatMap(readAsk),
    moves: lines.filter((line) => line && !line.includes(' | ')).map(readMove),
  };
}

function readAsk(line: string): Ask[] {
  const [, gender, level, age, text] = ASK.exec(line) ?? [];
  if (!text) return [];
  const experienceLevel = LEVELS[level as keyof typeof LEVELS];
  return [
    { text, person: { gender: gender === 'M' ? 'Male' : 'Female', experienceLevel, age: Number(age) } },
  ];
}

const toSeconds = (count: string | undefined, unit: string | undefined) =>
  unit ? Number(count) * (unit === 'min' ? 60 : 1) : null;

function readMove(line: string): Move {
  const found = MOVE.exec(line);
  if (!found) throw new Error(`What is done isn't clear: ${line}`);
  const [, paired, name = '', sets, count, unit, once, unitOfOnce, rest, unitOfRest, way] = found;
  const [much, measure] = sets ? [count, unit] : [once, unitOfOnce];
  return {
    name,
    sets: Number(sets ?? 1),
    reps: measure ? null : Number(much),
    seconds: toSeconds(much, measure),
    restSeconds: toSeconds(rest, unitOfRest),
    isPaired: Boolean(paired),
    way: way ?? null,
  };
}
