import type { GymContext, RunGymContext } from '#/features/gyms/world/GymWorld';

/** Corvanta's administrators may look into every gym, and have a seat in few. */
export const isSupportOnly = ({ live }: RunGymContext) =>
  live !== undefined && live.viewer.isPlatformAdmin && !live.viewer.role;

/** The gyms in which somebody really works. */
export const ownContexts = (contexts: readonly GymContext[]): RunGymContext[] =>
  contexts.filter((context): context is RunGymContext => context.kind === 'gym' && !isSupportOnly(context));
