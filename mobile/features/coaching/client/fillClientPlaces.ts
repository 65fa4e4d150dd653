import { ClientGoalsSection } from '../client-goals/ClientGoalsSection';
import { ClientNotesSection } from '../client-notes/ClientNotesSection';
import { ClientBreakdownSection } from '../client-profile/ClientBreakdownSection';
import { ClientTargetsSection } from '../client-targets/ClientTargetsSection';
import { clientPlaces } from '../data/clientPlaces';
import { ClientFormsCard } from '../forms/ClientFormsCard';
import { ClientPaymentsSection } from '../payments/ClientPaymentsSection';

/** What a coach finds on the page of a client. It loads with that page. */
export const fillClientPlaces = () =>
  clientPlaces.fill({
    profile: ClientBreakdownSection,
    goals: ClientGoalsSection,
    targets: ClientTargetsSection,
    forms: ClientFormsCard,
    notes: ClientNotesSection,
    payments: ClientPaymentsSection,
  });
