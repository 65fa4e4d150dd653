import type { Exercise } from '../exercises/Exercise.ts';
import { normalizeCode } from '../../utils/normalizeCode.ts';

interface NameRule {
  equipmentCode: string;
  /** How the name begins. */
  leading: RegExp;
  /** Or how the code begins, together with a word anywhere in the name. */
  corroborated?: { code: RegExp; name: RegExp };
}

const word = (pattern: string) => ({
  leading: new RegExp(`^(?:${pattern})(?!\\w)`),
  corroborated: {
    code: new RegExp(`^(?:${pattern.replaceAll('[ -]?', '[._ -]?')})(?![A-Z0-9])`),
    name: new RegExp(`\\b(?:${pattern})(?!\\w)`),
  },
});

/** The first that fits holds. */
const RULES: readonly NameRule[] = [
  { equipmentCode: 'DUMBBELLS', ...word('DUMBBELL') },
  { equipmentCode: 'KETTLEBELLS', ...word('KETTLEBELL') },
  { equipmentCode: 'BARBELL', ...word('BARBELL') },
  { equipmentCode: 'SINGLE_CABLE_MACHINE', ...word('CABLE') },
  { equipmentCode: 'EZ_CURL_BAR', ...word('EZ[ -]?BAR(?:BELL)?') },
  { equipmentCode: 'SMITH_MACHINE', ...word('SMITH') },
  { equipmentCode: 'SUSPENSION_TRAINER_OR_TRX', ...word('TRX|SUSPENSION|SUSPENDER') },
  { equipmentCode: 'RESISTANCE_BANDS', ...word('RESISTANCE[ -]?BAND|BAND') },
  { equipmentCode: 'LANDMINE_ATTACHMENT', ...word('LANDMINE') },
  { equipmentCode: 'MEDICINE_BALL', ...word('MEDICINE[ -]?BALL') },
  {
    equipmentCode: 'CARDIO_SKI_MACHINE',
    leading: /^SKI[ -]?ERG(?:OMETER)?(?!\w)/,
    corroborated: { code: /^SKI[._-]?ERG/, name: /\bSKI(?!\w)/ },
  },
  { equipmentCode: 'FOAM_ROLLER', leading: /^(?:FOAM[ -]?ROLL|ROLL\.)/ },
  { equipmentCode: 'BOSU_OR_BALANCE_BALL', leading: /^BOSU(?!\w)/ },
];

/** The equipment that an exercise's name tells, where its record doesn't. */
export function getOptimNameImpliedEquipmentCode(
  exerciseName: string | null | undefined,
  exerciseCode: string | null | undefined,
): string | null {
  const name = exerciseName?.trim().toUpperCase() ?? '';
  const code = exerciseCode?.trim().toUpperCase() ?? '';
  const fits = ({ leading, corroborated }: NameRule) =>
    leading.test(name) || Boolean(code && corroborated?.code.test(code) && corroborated.name.test(name));
  return RULES.find(fits)?.equipmentCode ?? null;
}

/** One of each choice is needed. People who add an exercise often name the equipment, and choose none. */
export function getRequiredEquipment({
  exerciseName,
  exerciseCode,
  exerciseEquipment,
}: Pick<Exercise, 'exerciseName' | 'exerciseCode' | 'exerciseEquipment'>): string[][] {
  const required = exerciseEquipment?.required ?? [];
  if (required.length > 0) return required.map((choice) => choice.map(normalizeCode));
  const implied = getOptimNameImpliedEquipmentCode(exerciseName, exerciseCode);
  return implied ? [[implied]] : [];
}
