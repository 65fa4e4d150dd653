import type { ComponentType } from 'react';
import { createSlot } from '#/lib/stores/createSlot';

/** What a document may embed of the app's features, by the type of the node, with the node's attributes. */
export interface DocumentEmbeds {
  mealPlanEmbed: { id: string };
  recipeEmbed: { slug: string };
}

type Cards = { [Type in keyof DocumentEmbeds]?: ComponentType<DocumentEmbeds[Type]> };

const cards = createSlot<Cards>({});

/** Each feature brings the card that its embeds are drawn with. */
export const registerDocumentEmbeds = cards.fill;

export const useDocumentEmbeds = cards.use;
