/*
 * Describes a page about recipes, meal plans and shopping as one object, and leaves the building
 * of the component to createValuePage. Two sections carry a trial that reacts to presses, and the
 * middle one has facts only. The trials are handed over as components, not as elements, and each
 * keeps its own state, so a press in the recipe changes nothing in the shopping list.
 */
import { createValuePage } from '../../page-kit/createValuePage';
import { FoodsHero } from './FoodsHero';
import { RecipeTrial } from './RecipeTrial';
import { ShoppingTrial } from './ShoppingTrial';

/**
 * Six names make two full rows of three in the hero. None may appear twice, since they are its
 * keys.
 */
const FOODS = ['Salmon', 'Broccoli', 'Lemon', 'Bell pepper', 'Olive oil', 'Garlic'];

export const KitchenPage = createValuePage({
  title: 'Corvanta Kitchen',
  lead: 'What do we eat tonight, what is in it, and what do I have to buy? Three questions, and one place that answers them.',
  accent: '#2FBF71',
  // FoodsHero needs its foods, so this small component binds them and itself takes no props.
  Hero: () => <FoodsHero foods={FOODS} />,
  sections: [
    {
      title: 'Recipes that know what is in them',
      body: 'Calories and macros come from the ingredients, so nobody has to type them. Cook for more people, and the amounts follow.',
      Drawing: RecipeTrial,
      facts: [
        {
          icon: 'timer-outline',
          title: 'Cook along',
          line: 'Each step names what it needs, and its timers go on when you look at something else.',
        },
        {
          icon: 'create-outline',
          title: 'Write your own',
          line: 'Keep it for yourself, or share it with everybody.',
        },
      ],
    },
    {
      title: 'A week that is planned',
      facts: [
        {
          icon: 'calendar-outline',
          title: 'Meal plans',
          line: 'Plan a few days ahead, or have the empty meals filled: after your calories, your diet and the time that you have.',
        },
        {
          icon: 'swap-horizontal-outline',
          title: 'Another dish, please',
          line: 'Change any meal. What you ate is logged from the plan with a press.',
        },
      ],
    },
    {
      title: 'The list writes itself',
      body: 'A plan makes its own shopping list. Amounts of the same food are added up, and what you have at home is left out. Tick something off.',
      Drawing: ShoppingTrial,
      note: 'Ticking works in a shop without a signal, and reaches your other devices later.',
    },
  ],
  closing: {
    title: 'Cook one thing',
    body: 'You find recipes, plans and the shopping list under Fuel. If you are allergic, read the package all the same.',
    action: 'Continue',
  },
});
