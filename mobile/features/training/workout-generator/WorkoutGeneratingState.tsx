import { phrase } from '@corvanta/shared/src/localization/phrase';
import type { ZivWorkKind } from '@corvanta/shared/src/voice/ziv/zivPoses.table';
import { ZivGeneratingState } from '#/components/ziv/ZivGeneratingState';

const MESSAGES = [
  phrase('Analyzing your goals'),
  phrase('Selecting exercises'),
  phrase('Combobulating sets'),
  phrase('Calibrating intensity'),
  phrase('Recombobulating reps'),
  phrase('Consulting the gains oracle'),
  phrase('Optimizing rest periods'),
  phrase('Discombobulating plateaus'),
  phrase('Computing optimal pump'),
  phrase('Reticulating muscle fibers'),
  phrase('Balancing the split'),
  phrase('Summoning progressive overload'),
  phrase('Crunching the numbers'),
  phrase('Polishing the details'),
];

/** What passes the time until the workout is there. */
export const WorkoutGeneratingState = ({ kind }: { kind: ZivWorkKind }) => (
  <ZivGeneratingState messages={MESSAGES} kind={kind} />
);
