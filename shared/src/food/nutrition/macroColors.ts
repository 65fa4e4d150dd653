/** One colour for each nutrient, wherever it is drawn. All can be told apart in light and in dark. */
export const MACRO_COLORS = {
  protein: '#E8604C',
  carbs: '#D9962B',
  fat: '#8B74E8',
  fiber: '#3FA672',
  sugar: '#DE6A9E',
  satfat: '#B06BD1',
  sodium: '#5B8FBF',
} as const;
