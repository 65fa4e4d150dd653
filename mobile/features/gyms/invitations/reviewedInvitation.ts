import type { OrgInvitation } from '@corvanta/shared/src/gyms/LiveOrg';
import { createExternalStore } from '#/lib/stores/createExternalStore';

/** The invitation onto a gym's team that somebody is looking at. Its sheet lies above every screen. */
export const reviewedInvitation = createExternalStore<OrgInvitation | null>({ initialValue: null });
