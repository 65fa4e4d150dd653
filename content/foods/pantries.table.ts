import type { ScannedPantryItem } from '../../shared/src/food/meals/PantryScan.ts';

interface SamplePantry {
  title: string;
  description: string;
  wall: string;
  shelf: string;
  /** What stands on it from left to right and top to bottom, three to a shelf, with its drawing in the icon set. */
  items: [drawing: string, item: ScannedPantryItem][];
}

/** Photos of food at home that the local server recognises. It can't see others. */
export const SAMPLE_PANTRIES: Record<string, SamplePantry> = {
  fridge: {
    title: 'Fridge',
    description: 'Three shelves with fresh food.',
    wall: '#cfe3ec',
    shelf: '#8fb3c4',
    items: [
      ['egg', { name: 'Eggs', quantity: 10, unit: 'piece', confidence: 0.92 }],
      ['glass-of-milk', { name: 'Milk', quantity: 1, unit: 'l', confidence: 0.9 }],
      ['butter', { name: 'Butter', quantity: 250, unit: 'g', confidence: 0.86 }],
      ['cheese-wedge', { name: 'Cheddar', quantity: 300, unit: 'g', confidence: 0.71 }],
      ['tomato', { name: 'Tomatoes', quantity: 6, unit: 'piece', confidence: 0.88 }],
      ['bell-pepper', { name: 'Bell pepper', quantity: 2, unit: 'piece', confidence: 0.8 }],
      ['broccoli', { name: 'Broccoli', quantity: 400, unit: 'g', confidence: 0.84 }],
      ['carrot', { name: 'Carrots', quantity: 500, unit: 'g', confidence: 0.82 }],
      ['lemon', { name: 'Lemons', quantity: 3, unit: 'piece', confidence: 0.9 }],
    ],
  },
  cupboard: {
    title: 'Cupboard',
    description: 'Dry goods, and what keeps without cooling.',
    wall: '#c98f5a',
    shelf: '#7a4a26',
    items: [
      ['cooked-rice', { name: 'Rice', quantity: 1, unit: 'kg', confidence: 0.83 }],
      ['spaghetti', { name: 'Spaghetti', quantity: 500, unit: 'g', confidence: 0.87 }],
      ['canned-food', { name: 'Canned tomatoes', quantity: 800, unit: 'g', confidence: 0.7 }],
      ['honey-pot', { name: 'Honey', quantity: 350, unit: 'g', confidence: 0.85 }],
      ['peanuts', { name: 'Peanuts', quantity: 200, unit: 'g', confidence: 0.74 }],
      ['butter', { name: 'Butter', quantity: 200, unit: 'g', confidence: 0.4 }],
      ['potato', { name: 'Potatoes', quantity: 2, unit: 'kg', confidence: 0.88 }],
      ['onion', { name: 'Onions', quantity: 1, unit: 'kg', confidence: 0.86 }],
      ['garlic', { name: 'Garlic', quantity: 2, unit: 'bulb', confidence: 0.81 }],
    ],
  },
};
