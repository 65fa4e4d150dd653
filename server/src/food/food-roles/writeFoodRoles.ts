// Learns from marked texts what people say of foods, for the server to read.
import { writeLearned } from '../../understanding/writeLearned.ts';

const SOURCES = [
  'server/src/food/food-roles/{describeFoods,findFoods,foodFeatures,learnChoice,learnFoodRoles,readMarkedFoods}.ts',
  'server/src/food/food-roles/examples.txt',
];

await writeLearned('food-roles', SOURCES, async () => {
  const { learnFoodRoles } = await import('./learnFoodRoles.ts');
  const { readMarkedFoods } = await import('./readMarkedFoods.ts');
  return learnFoodRoles(readMarkedFoods());
});
