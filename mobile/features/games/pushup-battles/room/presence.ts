import { readPerson } from '@corvanta/shared/src/sync/collab/readPerson';
import { isRecord } from '@corvanta/shared/src/utils/isRecord';
import type { ChallengeParticipant, ParticipantPhase } from './ChallengeRoom';

/** What one connected phone tells of its person. */
export interface PresentPlayer {
  participant: ChallengeParticipant;
  able: boolean;
  ready: boolean;
  phase: ParticipantPhase;
  joinedAt: number;
}

const PHASES: readonly string[] = ['joined', 'ready', 'counting', 'done'] satisfies ParticipantPhase[];

export function readPresence(state: unknown): PresentPlayer | null {
  if (!isRecord(state)) return null;
  const participant = readPerson(state.participant);
  if (!participant) return null;
  const { able, ready, phase, joinedAt } = state;
  return {
    participant,
    able: able !== false,
    ready: ready === true,
    phase: typeof phase === 'string' && PHASES.includes(phase) ? (phase as ParticipantPhase) : 'joined',
    joinedAt: typeof joinedAt === 'number' ? joinedAt : Number.MAX_SAFE_INTEGER,
  };
}
