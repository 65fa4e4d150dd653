import type { BodySide } from '@corvanta/shared/src/body/muscles/bodyFrame';
import {
  type BodyOutline,
  EYE_LINE_VERSION,
  type EyeLine,
  LEGACY_MUSCLE_WARP_VERSION,
  MUSCLE_WARP_VERSION,
  type MuscleWarp,
  type NeckYMap,
  normalizeEyeLine,
  normalizeMuscleWarp,
  normalizeNeckYMap,
  normalizeOutline,
  OUTLINE_TRACE_VERSION,
} from '@corvanta/shared/src/body/muscles/bodyViewData';
import { isRecord } from '@corvanta/shared/src/utils/isRecord';

/** One of the pictures that the server made of a person. */
export interface MuscleDiagramBodyChoice {
  id: string;
  uri: string;
  /** The same without its ground. */
  cutoutUri: string | null;
}

/** Somebody's own body on the muscle map. */
export interface MuscleDiagramPersonalization {
  /** A file of the body map's folder ("file:front-….png"), or an address. */
  frontImageUri?: string | undefined;
  backImageUri?: string | undefined;
  hideHead: boolean;
  frontOutline: BodyOutline | null;
  backOutline: BodyOutline | null;
  frontMuscleWarp: MuscleWarp | null;
  backMuscleWarp: MuscleWarp | null;
  frontNeckYMap: NeckYMap | null;
  backNeckYMap: NeckYMap | null;
  frontEyeLine: EyeLine | null;
  eyeLineVersion: number;
  outlineTraceVersion: number;
  muscleWarpVersion: number;
  generatedFront: readonly MuscleDiagramBodyChoice[];
  generatedBack: readonly MuscleDiagramBodyChoice[];
  frontChoiceId: string | null;
  backChoiceId: string | null;
  /** Epoch milliseconds. */
  lastGeneratedAt: number | null;
  generationPendingSince: number | null;
  /** What the server still has to be told. */
  frontPushPending: boolean;
  backPushPending: boolean;
  facePushPending: boolean;
  pendingClear: boolean;
}

export const NO_PERSONALIZATION: MuscleDiagramPersonalization = {
  hideHead: true,
  frontOutline: null,
  backOutline: null,
  frontMuscleWarp: null,
  backMuscleWarp: null,
  frontNeckYMap: null,
  backNeckYMap: null,
  frontEyeLine: null,
  eyeLineVersion: EYE_LINE_VERSION,
  outlineTraceVersion: OUTLINE_TRACE_VERSION,
  muscleWarpVersion: MUSCLE_WARP_VERSION,
  generatedFront: [],
  generatedBack: [],
  frontChoiceId: null,
  backChoiceId: null,
  lastGeneratedAt: null,
  generationPendingSince: null,
  frontPushPending: false,
  backPushPending: false,
  facePushPending: false,
  pendingClear: false,
};

const toText = (value: unknown) => (typeof value === 'string' ? value : null);
const toTime = (value: unknown) => (typeof value === 'number' && Number.isFinite(value) ? value : null);
const toList = (value: unknown) => (Array.isArray(value) ? (value as MuscleDiagramBodyChoice[]) : []);

/** Reads a stored record. What was measured in an older way is measured anew. */
export function normalizeMuscleDiagramPersonalization(stored: unknown): MuscleDiagramPersonalization {
  const raw: Partial<Record<keyof MuscleDiagramPersonalization, unknown>> = isRecord(stored) ? stored : {};
  const isOutlined = raw.outlineTraceVersion === OUTLINE_TRACE_VERSION;
  const isBent = (raw.muscleWarpVersion ?? LEGACY_MUSCLE_WARP_VERSION) === MUSCLE_WARP_VERSION;
  return {
    frontImageUri: toText(raw.frontImageUri) ?? undefined,
    backImageUri: toText(raw.backImageUri) ?? undefined,
    hideHead: typeof raw.hideHead === 'boolean' ? raw.hideHead : NO_PERSONALIZATION.hideHead,
    frontOutline: isOutlined ? normalizeOutline(raw.frontOutline) : null,
    backOutline: isOutlined ? normalizeOutline(raw.backOutline) : null,
    frontMuscleWarp: isBent ? normalizeMuscleWarp(raw.frontMuscleWarp) : null,
    backMuscleWarp: isBent ? normalizeMuscleWarp(raw.backMuscleWarp) : null,
    frontNeckYMap: normalizeNeckYMap(raw.frontNeckYMap),
    backNeckYMap: normalizeNeckYMap(raw.backNeckYMap),
    frontEyeLine: raw.eyeLineVersion === EYE_LINE_VERSION ? normalizeEyeLine(raw.frontEyeLine) : null,
    eyeLineVersion: EYE_LINE_VERSION,
    outlineTraceVersion: OUTLINE_TRACE_VERSION,
    muscleWarpVersion: MUSCLE_WARP_VERSION,
    generatedFront: toList(raw.generatedFront),
    generatedBack: toList(raw.generatedBack),
    frontChoiceId: toText(raw.frontChoiceId),
    backChoiceId: toText(raw.backChoiceId),
    lastGeneratedAt: toTime(raw.lastGeneratedAt),
    generationPendingSince: toTime(raw.generationPendingSince),
    frontPushPending: raw.frontPushPending === true,
    backPushPending: raw.backPushPending === true,
    facePushPending: raw.facePushPending === true,
    pendingClear: raw.pendingClear === true,
  };
}

/** What the server keeps beside a side's picture. Null before its outline is known. */
export function buildMuscleDiagramViewDataJson(
  record: MuscleDiagramPersonalization,
  view: BodySide,
): string | null {
  const outline = record[`${view}Outline`];
  if (!outline) return null;
  return JSON.stringify({
    outline,
    muscleWarp: record[`${view}MuscleWarp`],
    neckYMap: record[`${view}NeckYMap`],
    eyeLine: view === 'front' ? record.frontEyeLine : null,
    eyeLineVersion: record.eyeLineVersion,
    choiceId: record[`${view}ChoiceId`],
    outlineTraceVersion: record.outlineTraceVersion,
    muscleWarpVersion: record.muscleWarpVersion,
  });
}

export interface MuscleDiagramChoices {
  front: MuscleDiagramBodyChoice[];
  back: MuscleDiagramBodyChoice[];
}

/** Reads the server's pictures to choose from. */
export function parseMuscleDiagramChoicesJson(text: string | null | undefined): MuscleDiagramChoices | null {
  try {
    const choices: unknown = JSON.parse(text ?? '');
    return isRecord(choices)
      ? { front: readChoices(choices['front']), back: readChoices(choices['back']) }
      : null;
  } catch {
    return null;
  }
}

const readChoices = (list: unknown): MuscleDiagramBodyChoice[] =>
  (Array.isArray(list) ? (list as unknown[]) : []).flatMap((element) => {
    const { id, uri, cutoutUri } = isRecord(element) ? element : {};
    const isWhole = typeof id === 'string' && typeof uri === 'string';
    return isWhole ? [{ id, uri, cutoutUri: toText(cutoutUri) }] : [];
  });
