import { type Phrase, phrase } from '@corvanta/shared/src/localization/phrase';
import { KettlebellIcon } from '#/shell/glyphs/KettlebellIcon';
import { Unbuilt } from '#/shell/chrome/Unbuilt';
import { getWorkspaceMeta } from '#/shell/workspaces/workspaceMeta';
import { OWNER_SECTION_BODIES, type OwnerSectionProps } from './ownerSectionBodies';
import type { PaneTab } from './paneTabs';

const { accent } = getWorkspaceMeta('gyms');

const TO_COME: Readonly<Record<PaneTab, Phrase>> = {
  floor: phrase('The front desk, and who is in.'),
  classes: phrase('Your timetable, and who comes.'),
  members: phrase('Everybody who trains here, and what they pay.'),
  team: phrase('Who works here, and what they may do.'),
};

/** A tab of a real gym. */
export function LiveSection({ tab, ...props }: OwnerSectionProps & { tab: PaneTab }) {
  const Body = OWNER_SECTION_BODIES[tab];
  if (Body) return <Body {...props} />;
  return <Unbuilt line={TO_COME[tab]} accent={accent} icon={<KettlebellIcon size={44} color={accent} />} />;
}
