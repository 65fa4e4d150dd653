import type { ImportedEntry } from '@corvanta/shared/src/training/program-import/CanonicalProgram';
import { toNumber } from '../values/numbers.ts';

const TREADMILL = /^(?:(?:the|incline)\s+)?treadmill(?:\s+running)?$/i;
const WALKED = /(?<!\p{L})(?:walk|camin(?!adora)|andar|andando|inclin|cuesta|12-3-30)/iu;
const RUN = /(?<!\p{L})(?:run|jog|sprint|correr|corriendo|carrera|trot|hard|fast|interval|r[aá]pido)/iu;
const SPEED =
  /(?:speed|velocidad|vel\.?)\s*(?:(?:of|de|at|a)\s+)?:?\s*(\d+(?:[.,]\d+)?)|(\d+(?:[.,]\d+)?)\s*(?:km\s*\/?\s*h|kph|mph)/i;
/** Whoever goes faster runs. */
const FASTEST_WALK = { kmh: 6.5, mph: 4.2 };

/** "Treadmill, incline 12, speed 5" is a walk. */
export function nameTreadmill(entry: ImportedEntry): string {
  const name = entry.exerciseName ?? '';
  const said = `${entry.writtenAs ?? ''} ${entry.exerciseNotes ?? ''}`;
  if (!TREADMILL.test(name) || RUN.test(said)) return name;
  const [, behind, before] = SPEED.exec(said) ?? [];
  const speed = toNumber(behind ?? before);
  if (speed > FASTEST_WALK[/mph/i.test(said) ? 'mph' : 'kmh']) return name;
  return speed > 0 || WALKED.test(said) ? 'Treadmill Walking' : name;
}
