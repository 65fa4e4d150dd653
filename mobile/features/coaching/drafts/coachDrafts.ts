import { isRecord } from '@corvanta/shared/src/utils/isRecord';
import { createPersonalStore } from '#/lib/stores/createPersonalStore';
import { personalJson } from '#/lib/stores/personalJson';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';

type Drafts = Readonly<Record<string, unknown>>;

/** What coaches and their clients have written and not saved yet. It outlives a closed app and a lost connection. */
export const coachDrafts = createPersonalStore<Drafts>(
  {},
  personalJson('cv-coach-drafts', (stored) => (isRecord(stored) ? stored : {})),
);

export const keepCoachDraft = (key: string, draft: unknown) =>
  // A full device keeps what is on the screen.
  coachDrafts
    .update(({ [key]: _old, ...others }) => (draft === null ? others : { ...others, [key]: draft }))
    .catch(reportUnexpected);

const ABOUT_CLIENT = /^(?:brief|note|profile|goal|targets):([^:]+)/;

/** Whoever isn't coached any more is no longer written about. */
export function forgetFormerClients(clientIds: readonly string[]) {
  const isFormer = (key: string) => {
    const [, clientId] = ABOUT_CLIENT.exec(key) ?? [];
    return clientId !== undefined && !clientIds.includes(clientId);
  };
  if (!Object.keys(coachDrafts.getSnapshot()).some(isFormer)) return;
  coachDrafts
    .update((drafts) => Object.fromEntries(Object.entries(drafts).filter(([key]) => !isFormer(key))))
    .catch(reportUnexpected);
}
