import { parseRecord, toRecord } from '@corvanta/shared/src/utils/toRecord';
import { type WorkspaceKey, isWorkspaceKey } from '../workspaces/workspaceKey';
import { LOCALLY_TOGGLEABLE_WORKSPACES, type WorkspaceVisibility } from './enabledWorkspacesSeed';

/** Which workspaces one person sees on this device. */
export interface PersonsChoice {
  visibility: WorkspaceVisibility;
  explicitlySet: readonly WorkspaceKey[];
}

export const NO_CHOICE: PersonsChoice = { visibility: {}, explicitlySet: [] };

/** All people's choices by user id, as far as the stored text can be read. */
export function readChoices(text: string | null): Record<string, PersonsChoice> {
  const people = Object.entries(parseRecord(text));
  return Object.fromEntries(people.map(([userId, stored]) => [userId, readChoice(toRecord(stored))]));
}

function readChoice(stored: Record<string, unknown>): PersonsChoice {
  const visibility = toRecord(stored.visibility);
  return {
    visibility: Object.fromEntries(
      LOCALLY_TOGGLEABLE_WORKSPACES.filter((key) => typeof visibility[key] === 'boolean').map((key) => [
        key,
        visibility[key],
      ]),
    ),
    explicitlySet: Array.isArray(stored.explicitlySet) ? stored.explicitlySet.filter(isWorkspaceKey) : [],
  };
}
