/*
 * Turns a short list of drawn characters into participants who can be seated as opponents, each
 * with a picture from the table.
 */
import type { ChallengeParticipant } from '../room/ChallengeRoom';
import { FACE_PICTURES } from './faces/facePictures.table';

/**
 * Ties the ids to the picture table: a name without a picture doesn't compile.
 */
type CastName = keyof typeof FACE_PICTURES;

const CAST: readonly { id: CastName; name: string; color: string }[] = [
  { id: 'noor', name: 'Noor', color: '#4CC9F0' },
  { id: 'tomas', name: 'Tomás', color: '#FFD166' },
  { id: 'ingrid', name: 'Ingrid', color: '#F78CD2' },
  { id: 'kofi', name: 'Kofi', color: '#7AE582' },
  { id: 'mei', name: 'Mei', color: '#FF8552' },
];

/** Drawn people for whoever wants opponents and has none at hand. */
export const DEMO_CAST: readonly ChallengeParticipant[] = CAST.map(({ id, name, color }) => ({
  id: `demo_${id}`,
  name,
  color,
  avatarUri: FACE_PICTURES[id],
}));
