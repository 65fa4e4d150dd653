import type { MealSlotKey } from '@corvanta/shared/src/food/nutrition/mealSlots';

/** Foods of the catalogue, with how many servings. */
export type UsualMeal = readonly (readonly [food: string, servings: number])[];

/** What somebody eats who keeps a diary for years. */
export const USUAL_MEALS: Record<MealSlotKey, readonly UsualMeal[]> = {
  BREAKFAST: [
    [
      ['Oats', 0.75],
      ['Whole milk', 1],
      ['Banana', 1],
      ['Black coffee', 1],
    ],
    [
      ['Greek yogurt', 1],
      ['Blueberries', 0.5],
      ['Granola', 0.5],
      ['Black coffee', 1],
    ],
    [
      ['Scrambled eggs', 1.5],
      ['Toast', 2],
      ['Butter', 0.5],
      ['Orange juice', 0.75],
    ],
    [
      ['Oats', 0.75],
      ['Protein powder', 1],
      ['Strawberries', 0.75],
      ['Black coffee', 1],
    ],
    [
      ['Bagel', 1],
      ['Smoked salmon', 1],
      ['Tomato', 0.5],
      ['Tea', 1],
    ],
  ],
  LUNCH: [
    [
      ['Chicken breast', 1],
      ['White rice', 1.5],
      ['Broccoli', 1],
      ['Olive oil', 1],
    ],
    [
      ['Sourdough', 2],
      ['Turkey breast', 4 / 3],
      ['Cheddar', 2],
      ['Apple', 1],
    ],
    [
      ['Tuna', 2],
      ['Chickpeas', 1.25],
      ['Mixed greens', 2],
      ['Vinaigrette', 2],
    ],
    [
      ['Lentil soup', 2],
      ['Rye bread', 3],
      ['Butter', 1],
      ['Pear', 1],
    ],
    [
      ['Pulled pork', 1.25],
      ['Burger bun', 1],
      ['French fries', 0.75],
      ['Cola', 1],
    ],
  ],
  DINNER: [
    [
      ['Salmon', 1.25],
      ['Boiled potatoes', 2],
      ['Green beans', 1],
      ['Butter', 1],
    ],
    [
      ['Spaghetti', 2],
      ['Meatballs', 1.25],
      ['Tomato sauce', 0.5],
      ['Parmesan', 2],
    ],
    [
      ['Steak', 1],
      ['Baked potato', 1.5],
      ['Mixed greens', 1.5],
      ['Vinaigrette', 1],
    ],
    [
      ['Tofu', 3],
      ['Brown rice', 1.5],
      ['Bell pepper', 1],
      ['Soy sauce', 1],
    ],
    [
      ['Chili', 1.5],
      ['White rice', 1],
      ['Flour tortilla', 1],
      ['Salsa', 2],
    ],
    [
      ['Sushi roll', 2],
      ['Miso soup', 1],
      ['Edamame', 1],
      ['Green tea', 1],
    ],
  ],
  SNACK: [
    [['Almonds', 1.5]],
    [['Protein bar', 1]],
    [['Dark chocolate', 1]],
    [
      ['Apple', 1],
      ['Peanut butter', 0.75],
    ],
    [['Ice cream', 1]],
  ],
};

/** What comes on top at a weekend. */
export const WEEKEND_TREATS: UsualMeal = [
  ['Beer', 2],
  ['Cheesecake', 1],
  ['Red wine', 2],
  ['Potato chips', 2],
];
