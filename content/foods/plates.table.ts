interface SamplePlate {
  /** What is on it, as somebody would tell it. */
  meal: string;
  table: string;
  /** Drawings of the icon set with their places and widths on a plate of 100. */
  foods: [drawing: string, x: number, y: number, width: number][];
}

/** Photos of meals that the local server recognises. It can't see others. */
export const SAMPLE_PLATES: Record<string, SamplePlate> = {
  breakfast: {
    meal: '2 fried eggs, 2 slices of bacon and a slice of toast',
    table: '#8a5a34',
    foods: [
      ['cooking', 14, 18, 40],
      ['cooking', 46, 14, 40],
      ['bacon', 20, 52, 36],
      ['bread', 54, 50, 34],
    ],
  },
  burger: {
    meal: 'cheeseburger and french fries',
    table: '#2f3e46',
    foods: [
      ['hamburger', 12, 26, 46],
      ['french-fries', 52, 24, 42],
    ],
  },
  salmon: {
    meal: '150 g salmon, a cup of rice and 100 g broccoli',
    table: '#d9c7a0',
    foods: [
      ['fish', 12, 16, 44],
      ['cooked-rice', 50, 22, 38],
      ['broccoli', 30, 54, 34],
    ],
  },
  pancakes: {
    meal: '3 pancakes with blueberries and maple syrup',
    table: '#a9c4cf',
    foods: [
      ['pancakes', 20, 18, 56],
      ['blueberries', 14, 60, 26],
      ['honey-pot', 62, 58, 26],
    ],
  },
};
