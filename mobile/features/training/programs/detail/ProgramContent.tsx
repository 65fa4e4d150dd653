import {
  getProgramTypicalIntervalBlueprint,
  isIntervalProgram,
} from '@corvanta/shared/src/training/intervals/blueprint';
import type { DocumentSection } from '@corvanta/shared/src/text/rich-text/splitAtHeadings';
import type { WorkoutProgram } from '@corvanta/shared/src/training/programs/WorkoutProgram';
import { useMemo } from 'react';
import { View } from 'react-native';
import { IntervalBlueprintBar } from '#/components/interval-bar/IntervalBlueprintBar';
import { TipTapContentView } from '#/components/rich-text/TipTapContentView';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { ProgramTags } from './ProgramTags';
import { ProgramResourcesList } from './ProgramResourcesList';

interface ProgramContentProps {
  program: WorkoutProgram;
  sections: readonly DocumentSection[];
  /** How far down in this block each section begins. */
  onSection: (id: string, top: number) => void;
}

/** What the program asks of a person. */
export const ProgramContent = ({ program, sections, onSection }: ProgramContentProps) => (
  <>
    <ProgramTags tags={program.programTags} />
    <TypicalSession program={program} />
    {program.programDescription ? <Text variant="bodyLarge">{program.programDescription}</Text> : null}
    {sections.map(({ id, content }) => (
      <View
        key={id}
        style={{ marginTop: spacing.lg }}
        onLayout={({ nativeEvent }) => id && onSection(id, nativeEvent.layout.y)}
      >
        <TipTapContentView content={content} />
      </View>
    ))}
    <ProgramResourcesList programId={program.workoutProgramId ?? ''} />
  </>
);

/** A program that is mostly made of intervals shows how its sessions go. */
function TypicalSession({ program }: Pick<ProgramContentProps, 'program'>) {
  const blueprint = useMemo(
    () => (isIntervalProgram(program) ? getProgramTypicalIntervalBlueprint(program) : null),
    [program],
  );
  return blueprint && <IntervalBlueprintBar blueprint={blueprint} />;
}
