import type { ComponentType } from 'react';
import { createSlot } from '#/lib/stores/createSlot';

/** What else a client finds on the page of their coach. */
interface MyCoachPlaces {
  /** The targets that the coach has set. */
  targets: ComponentType | null;
  /** Questions that wait for an answer. */
  forms: ComponentType | null;
  /** What the coach asks them to pay. */
  dues: ComponentType | null;
  /** What is paid again and again, and what was paid. */
  billing: ComponentType | null;
}

export const myCoachPlaces = createSlot<MyCoachPlaces>({
  targets: null,
  forms: null,
  dues: null,
  billing: null,
});
