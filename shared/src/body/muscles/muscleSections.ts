import { clamp } from '../../utils/clamp.ts';

/** A muscle as the body map shows it. */
export interface MuscleMapRow {
  muscleCode: string;
  /** It does the work, and doesn't only help. */
  isPrimary?: boolean;
  /** Its part of the work, from 0 to 100. */
  targetPercentage?: number | null;
  /** How strongly it is filled, from 0 to 1, whatever its part of the work. */
  opacityValue?: number;
  fillColor?: string;
  outlineColor?: string;
  /** For callers with a look of their own for a press. The map doesn't read it. */
  hoverFillColor?: string;
}

/** The drawn sections that show each muscle. Some are alike and yet two: `long_head_bicep`, `lowerback`. */
export const muscleCodeToSectionsMap = {
  RECTUS_ABDOMINIS: ['upper_abdominals', 'lower_abdominals'],
  TRANSVERSE_ABDOMINUS: ['upper_abdominals', 'lower_abdominals'],
  OBLIQUES: ['obliques', 'obliques'],
  BICEPS_BRACHII: ['bicep_long_head', 'bicep_short_head'],
  TRICEPS_BRACHII: ['tricep_lateral', 'tricep_long'],
  BRACHIALIS: ['long_head_bicep'],
  BRACHIORADIALIS: ['wrist_flexors'],
  WRIST_EXTENSORS: ['wrist_extensors'],
  WRIST_FLEXORS: ['wrist_flexors'],
  ANTERIOR_DELTOID: ['anterior_deltoid'],
  LATERAL_DELTOID: ['lateral_deltoid'],
  POSTERIOR_DELTOID: ['posterior_deltoid'],
  PECTORALIS_MAJOR_STERNAL_HEAD: ['mid_pectoralis'],
  PECTORALIS_MAJOR_CLAVICULAR_HEAD: ['upper_pectoralis'],
  PECTORALIS_MINOR: ['lower_pectoralis'],
  LATISSIMUS_DORSI: ['teres_major', 'lats'],
  TRAPEZIUS_UPPER_FIBERS: ['upper_trapezius'],
  TRAPEZIUS_MIDDLE_FIBERS: ['traps_middle'],
  TRAPEZIUS_LOWER_FIBERS: ['lower_trapezius'],
  ERECTOR_SPINAE: ['lower_back'],
  TERES_MAJOR: ['teres_major'],
  RHOMBOIDS: ['traps_middle'],
  INFRASPINATUS: ['posterior_deltoid'],
  SUBSCAPULARIS: ['posterior_deltoid'],
  SUPRASPINATUS: ['upper_trapezius'],
  TERES_MINOR: ['posterior_deltoid'],
  SERRATUS_ANTERIOR: ['obliques'],
  QUADRICEPS: ['rectus_femoris', 'outer_quadricep', 'inner_quadricep'],
  HAMSTRINGS: ['lateral_hamstrings', 'medial_hamstrings'],
  GASTROCNEMIUS: ['gastrocnemius'],
  SOLEUS: ['soleus'],
  TIBIALIS_ANTERIOR: ['tibialis'],
  GLUTEUS_MAXIMUS: ['gluteus_maximus'],
  GLUTEUS_MEDIUS: ['gluteus_medius'],
  GLUTEUS_MINIMUS: ['gluteus_minimus'],
  HIP_ADDUCTORS: ['inner_thigh', 'inner_thigh'],
  TENSOR_FASCIAE_LATAE: ['outer_quadricep'],
  ILIOPSOAS: ['inner_thigh'],
  PECTINEOUS: ['inner_thigh'],
  SARTORIUS: ['sartorius'],
  GRACILIS: ['inner_thigh'],
  STERNOCLEIDOMASTOID: ['neck'],
  LEVATOR_SCAPULAE: ['neck'],
  SPLENIUS: ['neck'],
  QUADRATUS_LUMBORUM: ['lowerback'],
  POPLITEUS: ['medial_hamstrings'],
  DEEP_HIP_EXTERNAL_ROTATORS: ['gluteus_medius'],
} as const satisfies Readonly<Record<string, readonly string[]>>;

const sectionsByMuscle = new Map<string, readonly string[]>(Object.entries(muscleCodeToSectionsMap));

/** The muscles that each section stands for, as often as they name it. */
export const sectionToMuscleCodesMap: Readonly<Record<string, readonly string[]>> = invert();

function invert() {
  const codes: Record<string, string[]> = {};
  for (const [code, sections] of sectionsByMuscle)
    for (const section of sections) (codes[section] ??= []).push(code);
  return codes;
}

export type ActiveSections = ReadonlyMap<string, MuscleMapRow>;

/** What lights each section: the first muscle there, unless a later one does more than help. */
export function buildActiveSections(rows: readonly MuscleMapRow[]): Map<string, MuscleMapRow> {
  const active = new Map<string, MuscleMapRow>();
  for (const row of rows)
    for (const section of sectionsByMuscle.get(row.muscleCode) ?? []) {
      const before = active.get(section);
      if (!before || (row.isPrimary && !before.isPrimary)) active.set(section, row);
    }
  return active;
}

/** The muscles as strong as their part of the work, the busiest fully. */
export function shadeByShare(rows: readonly MuscleMapRow[]): MuscleMapRow[] {
  const most = Math.max(0, ...rows.map(({ targetPercentage }) => targetPercentage ?? 0));
  return rows.map((row) => ({ opacityValue: most ? (row.targetPercentage ?? 0) / most : 1, ...row }));
}

/** Sections too slim to be fitted onto a picture, and the neighbour that stands for them there. */
const photoSectionRemap: Readonly<Record<string, string>> = {
  long_head_bicep: 'bicep_long_head',
  lowerback: 'lower_back',
};

/** What lights the sections of a picture. Gives back the same map where nothing moves. */
export function remapPhotoSections(active: ActiveSections): ActiveSections {
  let moved: Map<string, MuscleMapRow> | undefined;
  for (const [section, row] of active) {
    const target = photoSectionRemap[section];
    if (!target) continue;
    moved ??= new Map(active);
    moved.delete(section);
    const there = moved.get(target);
    if (!there || (row.isPrimary && !there.isPrimary)) moved.set(target, row);
  }
  return moved ?? active;
}

const LEAST_DRAWN = 0.32;

/** How strongly a section is filled. One that nothing lights has the full colour of a body at rest. */
export function getSectionOpacity(row: MuscleMapRow | undefined, isOverPicture = false): number {
  if (!row) return 1;
  const level = clamp(row.opacityValue ?? (row.targetPercentage ?? 0) / 100, 0, 1);
  if (isOverPicture) return 0.5 + 0.35 * level;
  return row.opacityValue === undefined ? Math.max(LEAST_DRAWN, level) : level;
}

/** Lines around these would only hide them. */
const outlineSkipSections: ReadonlySet<string> = new Set(['neck', 'obliques', 'lowerback']);
/** Sections that look like one muscle: the line around the other one is enough. */
const outlinePartnerSections: Readonly<Record<string, string>> = {
  long_head_bicep: 'bicep_long_head',
  gluteus_minimus: 'gluteus_medius',
};

/** The lit sections of a drawing that get a line around them. */
export const findOutlinedSections = (sections: readonly string[], active: ActiveSections): string[] =>
  sections.filter((section) => {
    const partner = outlinePartnerSections[section];
    const isShared = partner !== undefined && sections.includes(partner) && active.has(partner);
    return active.has(section) && !outlineSkipSections.has(section) && !isShared;
  });
