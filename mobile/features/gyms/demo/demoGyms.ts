import type { DemoGym } from './DemoGym';
import { APEX_COMBAT } from './gyms/apexCombat.table';
import { BIGBOX_CLUB } from './gyms/bigboxClub.table';
import { FOUNDRY } from './gyms/foundry.table';
import { IRON_MARSHREVURU } from './gyms/ironMarsh.table';

export const DEMO_GYMS: readonly DemoGym[] = [IRON_MARSHREVURU, APEX_COMBAT, FOUNDRY, BIGBOX_CLUB];

/** Finds a demo gym by its id, its address or another name for it. */
export function demoGym(typed: string): DemoGym | undefined {
  const name = typed.trim().toLowerCase();
  return DEMO_GYMS.find(({ profile: { id, slug, aliases } }) => [id, slug, ...aliases].includes(name));
}
