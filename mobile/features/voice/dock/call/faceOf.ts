import type { ReceiptKind } from '@corvanta/shared/src/voice/tools/receiptKind';
import type { ZivFaceName } from '@corvanta/shared/src/voice/ziv/zivFaces.table';
import type { DockState } from '../dockState';
import type { CallLine, CallState } from './callLines';

/** How the assistant answers what it has just done. */
const REACTIONS: Readonly<Record<ReceiptKind, ZivFaceName>> = {
  set: 'flex',
  edit: 'type',
  add: 'thumbs',
  remove: 'peace',
  timer: 'watch',
  navigate: 'point',
  workout: 'lift',
  queued: 'checklist',
  food: 'chef',
  water: 'thumbs',
  goal: 'jump',
  weight: 'checklist',
  undo: 'gasp',
};

/** The face for this moment. A lively one moves more. */
export function faceOf({
  status,
  call,
  ziv,
}: Pick<DockState, 'status'> & { call: CallState; ziv: CallLine }): {
  face: ZivFaceName;
  isLively: boolean;
} {
  if (call.reaction) return { face: REACTIONS[call.reaction.moment], isLively: true };
  if (status === 'connecting') return { face: 'phone', isLively: false };
  if (status === 'closed') return { face: ziv.kind === 'said' ? 'dizzy' : 'wave', isLively: false };
  if (ziv.kind === 'said' && ziv.tone === 'error') return { face: 'nervous', isLively: true };
  if (ziv.kind === 'greeting') return { face: 'hello', isLively: true };
  return { face: status === 'thinking' ? 'thinking' : 'arms', isLively: false };
}
