import type { ComponentType } from 'react';

/** Phones read a list from the top to the bottom, in whichever order its rows were drawn. */
export const ListCell: ComponentType | undefined = undefined;
