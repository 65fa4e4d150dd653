import { listTexts } from '../../marks/MarkedLine.ts';
import { readRounds } from '../../values/readAmounts.ts';
import { readWork } from '../../work/readWork.ts';
import { inGroup } from './inGroup.ts';
import { openGroup } from './readGroup.ts';
import type { Group, PlanLine } from '../Told.ts';
import type { Telling } from './Telling.ts';

/** "Each round", "the whole list" and "la secuencia" */
const ALL_PARTS =
  /(?<!\p{L})(?:each|every|both|cada|ambos|whole|entire|complete|everything|lista|secuencia|complet[oa]|tod[oa])(?!\p{L})/iu;

/** "Repeat 3 times" below exercises that stand with one set each. */
export function repeatAbove(now: Telling, line: PlanLine, pauses: Pick<Group, 'pause' | 'between'>) {
  const rounds = listTexts(line, 'rounds').join(' ');
  const times = readRounds(rounds, now.reading);
  const held = now.told.flatMap((one) =>
    one.is === 'entries' && one.day === now.day && one.weeks === now.weeks ? one.entries : [],
  );
  // "Do each round 3 times" and "do the whole list twice"
  const isOfAll = ALL_PARTS.test(line.text);
  const known = held.at(-1)?.group;
  const first = held.findLastIndex(
    ({ exerciseData, group: part }) =>
      (exerciseData?.length ?? 0) > 1 ||
      // "Warm up for 5 min" is done once.
      exerciseData?.[0]?.setType === 'warmup' ||
      (part && (part.rounds > 1 || (part !== known && (!isOfAll || part.type === 'WARMUP')))),
  );
  const once = held.slice(first + 1);
  // "Squats 3x12", "rows 3x12", and below "do these as a circuit, 3 rounds"
  const isInTurn = listTexts(line, 'turn').some((turn) => /circuit/i.test(turn));
  const several = held.filter(({ group, exerciseData }) => !group && exerciseData?.length === times);
  if (once.length === 0 && isInTurn && several.length > 1) {
    const group = { ...openGroup('CIRCUIT', `${times}x`, times), ...pauses };
    for (const entry of several) Object.assign(entry, inGroup(entry, group));
    now.last = several;
    return;
  }
  if (once.length === 0 && known) Object.assign(known, pauses);
  const parts = new Map<Group | undefined, Group>();
  for (const entry of once) {
    const part = entry.group;
    const type = part && part.type !== 'SECTION' ? part.type : 'CIRCUIT';
    const own = parts.get(part) ?? {
      ...openGroup(type, part?.name ?? `${times}x`, times),
      // "2 min break, then again" may stand above it.
      ...(part?.pause && { pause: part.pause }),
      ...pauses,
    };
    parts.set(part, own);
    Object.assign(entry, inGroup(readWork(entry.line, now.reading, now.isExercise, times)[0] ?? entry, own));
  }
  now.last = once;
}
