import type { CoachingClientDetail } from '@corvanta/shared/src/coaching/CoachingRecords';
import type { ComponentType } from 'react';
import { createSlot } from '#/lib/stores/createSlot';

export interface ClientCardProps {
  /** The client's creator profile. */
  clientId: string;
  detail: CoachingClientDetail;
}

type ClientCard = ComponentType<ClientCardProps> | null;

/** What else a coach finds on the page of a client, in this order. */
interface ClientPlaces {
  /** Who they are: what they want, what hurts, what they eat. */
  profile: ClientCard;
  goals: ClientCard;
  targets: ClientCard;
  forms: ClientCard;
  notes: ClientCard;
  payments: ClientCard;
}

export const clientPlaces = createSlot<ClientPlaces>({
  profile: null,
  goals: null,
  targets: null,
  forms: null,
  notes: null,
  payments: null,
});
