import {
  type BarKind,
  type PlateLoadingMode,
  resolveBarKind,
  resolvePlateLoadingMode,
} from '@corvanta/shared/src/exercises/plateLoading';
import { useEffect, useState } from 'react';
import { getExerciseByCode } from '#/db/exercises/localExercises';

interface PlateFacts {
  mode: PlateLoadingMode;
  barKind: BarKind;
}

const NO_PLATES: PlateFacts = { mode: 'none', barKind: 'standard' };
const known = new Map<string, PlateFacts>();

type Code = string | null | undefined;

const normalize = (code: Code) => code?.trim().toUpperCase() ?? '';

export const useExercisePlateLoadingMode = (code: Code) => usePlateFacts(code).mode;
export const useExerciseBarKind = (code: Code) => usePlateFacts(code).barKind;

/** The bar of an exercise whose plates were asked for before, as the cells of a shown card have. */
export const getKnownBarKind = (code: Code) => (known.get(normalize(code)) ?? NO_PLATES).barKind;

function usePlateFacts(exerciseCode: Code): PlateFacts {
  const code = normalize(exerciseCode);
  const [answer, setAnswer] = useState<{ code: string; facts: PlateFacts }>();
  useEffect(() => {
    if (!code || known.has(code)) return;
    let isWanted = true;
    void readPlateFacts(code).then((facts) => isWanted && setAnswer({ code, facts }));
    return () => {
      isWanted = false;
    };
  }, [code]);
  return known.get(code) ?? (answer?.code === code ? answer.facts : NO_PLATES);
}

async function readPlateFacts(code: string): Promise<PlateFacts> {
  try {
    const exercise = await getExerciseByCode(code);
    const facts = { mode: resolvePlateLoadingMode(exercise), barKind: resolveBarKind(exercise) };
    known.set(code, facts);
    return facts;
  } catch {
    return NO_PLATES; // asked again next time
  }
}
