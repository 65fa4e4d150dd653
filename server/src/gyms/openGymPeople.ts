import type { ServerContext } from '../context.ts';
import { oncePerServer } from '../database/oncePerServer.ts';

/** Everybody who trains or works at a gym. */
export const openGymPeople = oncePerServer(({ database, live }: ServerContext) => {
  const ofGym = database.prepare(
    `SELECT user_id FROM gym_members WHERE org_id = ?1 AND status = 'ACTIVE' AND user_id IS NOT NULL AND NOT is_removed
     UNION SELECT user_id FROM gym_staff WHERE org_id = ?1`,
  );
  return {
    /** Their phones read the gym anew at once. */
    tell(orgId: string) {
      for (const { user_id: userId } of ofGym.all(orgId)) live.tell(String(userId), { type: 'gym', orgId });
    },
  };
});
