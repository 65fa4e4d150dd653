import type {
  ProgramImportContent,
  ProgramImportResult,
} from '@corvanta/shared/src/training/program-import/CanonicalProgram';
import type { ExerciseMatchGroup } from '@corvanta/shared/src/training/program-import/exerciseMatches';
import { isRecord } from '@corvanta/shared/src/utils/isRecord';
import { createTurns } from '#/lib/turns/createTurns';
import { openDeviceFolder } from '#/platform/files/deviceFolder';
import { readText } from '#/platform/files/readFile';
import type { ImportWork } from './importWork';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';

/** A program that waits for answers, as it outlives the app. */
export interface KeptImport {
  /** What was pasted. */
  text?: string;
  importId: string;
  result: ProgramImportResult;
  content: ProgramImportContent | null;
  selectedCandidates: Readonly<Record<string, string>>;
  /** The open question; null once they are answered. */
  step: number | null;
  groups: readonly ExerciseMatchGroup[];
  madeLists: readonly (readonly [string, string])[];
  isWorkout?: boolean;
}

const FOLDER = 'program-import';
const FILE = 'answers.json';
const inTurn = createTurns();
const openFolder = () => openDeviceFolder(FOLDER, { isLasting: true });

let newest: ImportWork | undefined;

/** Keeps the answers for the next start. Of many changes in a row only the last is written. */
export const keepImport = (work: ImportWork, text = ''): Promise<void> => {
  newest = work;
  return inTurn(async () => {
    if (newest !== work) return;
    const kept = toKept(work);
    const folder = await openFolder();
    if (kept) await folder.write(FILE, JSON.stringify({ text, ...kept }));
    else await folder.remove(FILE);
  }).catch(reportUnexpected); // a full device costs only the next start's answers
};

export async function readKeptImport(): Promise<KeptImport | null> {
  try {
    const address = (await openFolder()).find(FILE);
    const kept: unknown = address && JSON.parse(await readText(address));
    return isRecord(kept) && isRecord(kept.result) ? (kept as unknown as KeptImport) : null;
  } catch {
    return null;
  }
}

function toKept(work: ImportWork): KeptImport | null {
  if (work.stage !== 'reviewing' && work.stage !== 'matching' && work.stage !== 'finalizing') return null;
  const { result, selectedCandidates } = work.session;
  return {
    importId: work.importId,
    result,
    selectedCandidates,
    content: work.content,
    step: work.stage === 'reviewing' ? work.step : null,
    groups: work.stage === 'reviewing' ? work.earlier : work.groups,
    madeLists: [...work.madeLists],
    isWorkout: work.isWorkout,
  };
}
