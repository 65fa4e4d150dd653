import {
  pickNextProgram,
  type ProgramFacts,
  toProgramFacts,
} from '@corvanta/shared/src/goals/today/nextProgram';
import { useMemo } from 'react';
import { Bone } from '#/components/kit/Bone';
import { Card } from '#/components/kit/Card';
import { coachedTraining } from '#/features/training/programs/coachedTraining';
import { useLocalProgramProgress } from '#/features/training/programs/useProgram';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { TodayProgramRow } from '../TodayProgramRow';
import { CardPlace } from './CardPlace';

/** The program that goes on now, or null. */
export function useTodayProgram(): { program: ProgramFacts | null; ready: boolean } {
  const { progress, isLoading } = useLocalProgramProgress();
  return useMemo(() => {
    const next = isLoading ? undefined : pickNextProgram(progress);
    return { program: next ? toProgramFacts(next) : null, ready: !isLoading };
  }, [isLoading, progress]);
}

/** How far the person's own program has come. Without one, it takes no room. */
export function TodayProgram() {
  const navigation = useRootStackNavigation();
  const { program, ready } = useTodayProgram();
  const coachedId = coachedTraining.use().programId;
  return (
    <CardPlace card="program" isToday isLoading={!ready} skeleton={<Bone height="100%" borderRadius={16} />}>
      {program && (
        <Card padding="px-4 py-3">
          <TodayProgramRow
            program={program}
            isFromCoach={program.programId === coachedId}
            onPress={() => navigation.navigate('ProgramDetail', { programId: program.programId })}
          />
        </Card>
      )}
    </CardPlace>
  );
}
