import type { ComponentType } from 'react';

/** What a document may embed of the app's features, by the type of the node, with the node's attributes. */
export interface DocumentEmbeds {
  mealPlanEmbed: { id: string };
  recipeEmbed: { slug: string };
}

type Cards = { [Type in keyof DocumentEmbeds]?: ComponentType<DocumentEmbeds[Type]> };

const cards: Cards = {};

/** Each feature brings the card that its embeds are drawn with, when it loads. */
export function registerDocumentEmbeds(newCards: Cards) {
  Object.assign(cards, newCards);
}

export const getDocumentEmbeds = (): Readonly<Cards> => cards;
