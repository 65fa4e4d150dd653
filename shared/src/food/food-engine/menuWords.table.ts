export interface MenuValue {
  id: string;
  label: string;
  /** What menus and people call it. The first one stands for all of them in a search. */
  aliases: readonly string[];
}

interface MenuDimension {
  id: 'protein' | 'preparation' | 'shell';
  values: readonly MenuValue[];
}

export interface DishFamily {
  aliases: readonly string[];
  /** What matters for these dishes beside the protein and the preparation. */
  traits: readonly MenuDimension['id'][];
}

const value = (id: string, label: string, ...aliases: string[]): MenuValue => ({ id, label, aliases });

/** What people insist on when they name a dish: whoever asks for chicken doesn't want the beef. */
export const MENU_DIMENSIONS: readonly MenuDimension[] = [
  {
    id: 'protein',
    values: [
      value('chicken', 'Chicken', 'chicken', 'pollo'),
      value('turkey', 'Turkey', 'turkey'),
      value('steak', 'Steak', 'steak', 'beef', 'carne asada', 'barbacoa', 'brisket', 'roast beef'),
      value('ground-beef', 'Ground beef', 'ground beef', 'minced beef', 'beef mince', 'beef patty'),
      value('pork', 'Pork', 'pork', 'carnitas', 'pulled pork', 'al pastor'),
      value('ham', 'Ham', 'ham', 'prosciutto'),
      value('bacon', 'Bacon', 'bacon', 'turkey bacon', 'beef bacon'),
      value('fish', 'Fish', 'fish', 'cod', 'haddock', 'tilapia'),
      value('salmon', 'Salmon', 'salmon', 'lox'),
      value('tuna', 'Tuna', 'tuna', 'tuna steak', 'tuna fish'),
      value('shrimp', 'Shrimp', 'shrimp', 'shrimps', 'prawn', 'prawns'),
      value('meatless', 'Meatless', 'veggie', 'vegetarian', 'plant based', 'tofu', 'falafel'),
    ],
  },
  {
    id: 'preparation',
    values: [
      value('grilled', 'Grilled', 'grilled', 'chargrilled', 'barbecued', 'bbq'),
      value('crispy', 'Crispy', 'crispy', 'fried', 'breaded', 'battered'),
      value('roasted', 'Roasted', 'roasted', 'rotisserie'),
      value('baked', 'Baked', 'baked'),
      value('smoked', 'Smoked', 'smoked'),
      value('steamed', 'Steamed', 'steamed'),
      value('boiled', 'Boiled', 'boiled'),
      value('scrambled', 'Scrambled', 'scrambled'),
      value('poached', 'Poached', 'poached'),
      value('blackened', 'Blackened', 'blackened'),
    ],
  },
  {
    id: 'shell',
    values: [
      value('hard', 'Hard shell', 'hard shell', 'hard', 'crunchy', 'crispy'),
      value('soft', 'Soft shell', 'soft shell', 'soft'),
    ],
  },
];

const family = (...aliases: string[]): DishFamily => ({ aliases, traits: [] });

export const DISH_FAMILIES: readonly DishFamily[] = [
  { aliases: ['taco', 'tacos'], traits: ['shell'] },
  family('burrito', 'burritos'),
  family('burrito bowl', 'burrito bowls', 'bowl', 'bowls'),
  family('quesadilla', 'quesadillas'),
  family('nachos'),
  family('taco salad', 'salad', 'salads'),
  family('burger', 'burgers', 'hamburger', 'cheeseburger'),
  family('sandwich', 'sandwiches', 'panini', 'toastie', 'sub'),
  family('wrap', 'wraps'),
  family('pizza', 'pizzas'),
  family('pasta', 'spaghetti', 'lasagna'),
  family('noodles', 'ramen'),
  family('soup', 'soups'),
  family('wings', 'nuggets', 'tenders'),
  family('omelette', 'omelet', 'scramble'),
];
