import type { ImportedEntry } from '@corvanta/shared/src/training/program-import/CanonicalProgram';
import { mayNeed } from './findCalled.ts';
import { listMeasured, listWeights } from './listWeights.ts';

const FREE = /dumbbell|barbell|kettlebell|mancuerna|(?<!\p{L})(?:dbs?|kbs?|barra|free\s+weights?)(?!\p{L})/iu;
const SHOULDER_PRESS = /^(?:dumbbell )?shoulder press(?:es)?$/i;
const CRUNCH = /^(?:ab(?:s|dominal)?\s+)?crunch(?:es)?$/i;
const ROPE = /^(?:the\s+)?ropes?$/i;
/** Fewer machines may stand in anybody's plan. */
const ENOUGH = 3;

const isOnMachine = ({ exerciseName }: ImportedEntry) =>
  mayNeed(exerciseName, /^(?!.*(?:CABLE|SMITH|ROWING|PULL_UP)).*MACHINE$/);
const isFree = ({ exerciseName, writtenAs }: ImportedEntry) =>
  FREE.test(writtenAs ?? '') || mayNeed(exerciseName, /BARBELL|KETTLEBELLS/);

/** Where all else is done on machines, a "shoulder press" is as well. */
export function createMachineNamer(entries: readonly ImportedEntry[]): (entry: ImportedEntry) => string {
  const machines = new Set(entries.filter(isOnMachine).map(({ exerciseName }) => exerciseName));
  const areMachines = machines.size >= ENOUGH && !entries.some(isFree);
  return (entry) => {
    const name = entry.exerciseName ?? '';
    // "Hammer + rope 2x15" beside leg presses are no jumps, and no "ropes 3x30 s".
    if (ROPE.test(name) && machines.size > 0 && listMeasured(entry, 'REPS').length > 0)
      return 'Rope Triceps Pushdown';
    if (CRUNCH.test(name) && listWeights(entry).length > 0)
      return areMachines ? 'Ab crunch machine' : 'Weighted Crunch';
    // "With the 5s"
    return areMachines && SHOULDER_PRESS.test(name) && !entry.isWeightPerSide
      ? 'Machine Shoulder Press'
      : name;
  };
}
