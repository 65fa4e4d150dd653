import type { ChapterKey } from '#/components/aurora/auroraPages';
import { FuelProof } from './FuelProof';
import { MoveProof } from './MoveProof';
import type { ProofProps } from './ProofProps';
import { ReachProof } from './ReachProof';
import { WorkProof } from './WorkProof';

const PROOFS = { work: WorkProof, move: MoveProof, fuel: FuelProof, reach: ReachProof };

/** A small sample of what a workspace keeps. */
export function ProofCard({ kind, ...props }: ProofProps & { kind: ChapterKey }) {
  const Proof = PROOFS[kind];
  return <Proof {...props} />;
}
