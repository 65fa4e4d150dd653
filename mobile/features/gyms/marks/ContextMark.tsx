import { onAccentFor } from '@corvanta/shared/src/gyms/onAccentFor';
import type { RunGymContext } from '../world/GymWorld';
import { useGymsStore } from '../world/gymsStore';
import { GymMark } from './GymMark';
import { monogramOf } from './monogramOf';

/** The mark of a gym that somebody runs or works for, a demo gym's included. */
export function ContextMark({ context, size = 40 }: { context: RunGymContext; size?: number }) {
  const { gyms } = useGymsStore();
  const { live, gymId, name } = context;
  const color = gyms.find(({ id }) => id === gymId)?.brandColor ?? '#0F766E';
  return live ? (
    <GymMark
      accent={live.brandAccent}
      onAccent={live.brandOnAccent}
      monogram={live.monogram}
      markUrl={live.markUrl}
      size={size}
    />
  ) : (
    <GymMark accent={color} onAccent={onAccentFor(color)} monogram={monogramOf(name)} size={size} />
  );
}
