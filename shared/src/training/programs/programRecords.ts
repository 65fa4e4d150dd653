import type { ProgramResource } from './ProgramResource.ts';
import type { WorkoutProgram } from './WorkoutProgram.ts';

/** Of two records the one to show: a newer one of the same program takes the first one's place. */
export function resolveProgramDetailData(
  first: WorkoutProgram | null | undefined,
  second: WorkoutProgram | null | undefined,
): WorkoutProgram | undefined {
  if (!first || !second) return first ?? second ?? undefined;
  const changedAt = ({ updatedAt }: WorkoutProgram) => Date.parse(updatedAt ?? '') || 0;
  const isNewer = first.workoutProgramId === second.workoutProgramId && changedAt(second) > changedAt(first);
  return isNewer ? second : first;
}

/** Where anybody can read about the program; null for one that has neither a name nor an id. */
export function buildPublicProgramUrl(program: WorkoutProgram, origin: string): string | null {
  const key = program.programSlug?.trim() || program.workoutProgramId?.trim();
  if (!key) return null;
  const author = program.creatorProfile?.userName?.trim();
  return [origin, 'p', ...[author, key].flatMap((part) => (part ? encodeURIComponent(part) : []))].join('/');
}

/** What everybody may read and can open, in the author's order. */
export const readableResources = (resources: readonly ProgramResource[]): ProgramResource[] =>
  resources
    .filter(
      ({ access, resourceType, url, contentDocumentId }) =>
        access === 'Free' &&
        ((resourceType === 'ExternalLink' && url) || (resourceType === 'Resource' && contentDocumentId)),
    )
    .toSorted((a, b) => (a.displayOrder ?? 0) - (b.displayOrder ?? 0));
