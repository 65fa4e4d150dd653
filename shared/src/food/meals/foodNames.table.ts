/** One food each, by all its names. The first is the one that counts. */
export const SAME_FOODS = `
  spring onion, scallion, green onion, salad onion
  bell pepper, capsicum, sweet pepper, red pepper, green pepper, yellow pepper
  eggplant, aubergine
  zucchini, courgette
  cilantro, coriander leaf, fresh coriander
  chickpea, garbanzo, garbanzo bean, canned chickpea
  black bean, canned black bean
  white bean, canned white bean
  kidney bean, canned kidney bean
  lentil, lentil dry
  red lentil, red lentil dry
  white rice, white rice dry
  brown rice, brown rice dry
  pasta, pasta dry
  whole wheat pasta, whole wheat pasta dry
  egg noodle, egg noodle dry
  rice noodle, rice noodle dry
  soba noodle, soba noodle dry
  quinoa, quinoa dry
  couscous, couscous dry
  arugula, rocket, rucola
  shrimp, prawn
  ground beef, minced beef, beef mince
  ground pork, minced pork, pork mince
  ground turkey, minced turkey, turkey mince
  ground chicken, minced chicken, chicken mince
  rutabaga, swede
  beet, beetroot
  romaine, cos lettuce, romaine lettuce
  snow pea, mangetout
  fava bean, broad bean
  lima bean, butter bean
  navy bean, haricot bean
  corn, sweetcorn
  bok choy, pak choi
  napa cabbage, chinese cabbage
  potato, white potato, russet potato
  sweet potato, yam
  canned tomato, tinned tomato
  tomato paste, tomato puree, tomato concentrate
  broth, stock, bouillon
  chicken broth, chicken stock
  vegetable broth, vegetable stock
  beef broth, beef stock
  all-purpose flour, plain flour, wheat flour, flour
  whole wheat flour, wholemeal flour
  cornstarch, cornflour, corn starch
  baking soda, bicarbonate of soda, sodium bicarbonate
  powdered sugar, icing sugar, confectioners sugar
  sugar, white sugar, granulated sugar
  superfine sugar, caster sugar
  oat, rolled oat, oatmeal, porridge oat
  greek yogurt, greek style yogurt
  heavy cream, double cream, whipping cream
  half and half, single cream
  peanut, groundnut
  raisin, sultana
  soy sauce, soya sauce, shoyu
  tofu, bean curd
  chili flake, red pepper flake, crushed red pepper
  olive oil, extra virgin olive oil
  canola oil, rapeseed oil
  bread crumb, breadcrumb, panko
  garlic, garlic clove
  egg, hen egg, chicken egg
  chicken breast, chicken breast fillet
`;

/** Where a shop keeps what is called so. The last and longest name in a text decides: peanut butter is no butter. */
export const AISLE_WORDS = {
  PRODUCE: `
    apple, apricot, artichoke, arugula, asparagus, avocado, banana, basil, bean sprout, beet, bell pepper, berry,
    blackberry, blueberry, bok choy, broccoli, brussels sprout, cabbage, carrot, cauliflower, celery, cherry, chili,
    chive, cilantro, clementine, corn on the cob, courgette, cranberry, cucumber, dill, eggplant, fennel, fig, garlic,
    ginger, grape, grapefruit, green bean, herb, kale, kiwi, leek, lemon, lettuce, lime, mango, melon, mint, mushroom,
    nectarine, onion, orange, papaya, parsley, parsnip, pea, peach, pear, pepper, pineapple, plum, pomegranate, potato,
    pumpkin, radish, raspberry, rhubarb, rocket, rosemary, salad, shallot, spinach, sprout, squash, strawberry,
    sweet potato, thyme, tofu, tomato, turnip, watercress, watermelon, zucchini`,
  DAIRY: `
    brie, butter, buttermilk, cheddar, cheese, cottage cheese, cream, cream cheese, creme fraiche, egg, feta, ghee,
    gouda, halloumi, kefir, margarine, mascarpone, milk, mozzarella, parmesan, quark, ricotta, skyr, sour cream,
    yogurt`,
  MEAT_FISH: `
    anchovy, bacon, beef, brisket, chicken, chorizo, cod, crab, duck, fish, ham, lamb, lobster, mackerel, mince, mussel,
    pork, prawn, prosciutto, rib, salami, salmon, sardine, sausage, scallop, shrimp, sirloin, squid, steak, trout, tuna,
    turkey, veal, venison`,
  BAKERY: `
    bagel, baguette, bread, brioche, bun, cake, ciabatta, croissant, crumpet, english muffin, flatbread, focaccia, muffin,
    naan, pita, pizza base, roll, sourdough, toast, tortilla, wrap`,
  FROZEN: 'frozen, ice, ice cream, ice cube, ice lolly, sorbet',
  PANTRY: `
    almond, almond butter, baking powder, baking soda, balsamic, barley, bean, black bean, black pepper, bouillon,
    bread crumb, breadcrumb, broth, bulgur, canned tomato, canned tuna, cashew, cereal, chia, chickpea, chili flake,
    chili powder, chocolate, cinnamon, cocoa, coconut, coconut milk, coconut oil, cornstarch, couscous, cracker,
    cranberry sauce, cumin, curry, curry paste, date, dried fruit, fish sauce, flax, flour, garlic powder, granola,
    ground ginger, honey, hummus, jam, ketchup, lasagne, lentil, macaroni, maple syrup, mayonnaise, mustard, noodle, nut,
    nutmeg, oat, oil, olive, onion powder, oregano, panko, paprika, pasta, peanut, peanut butter, pecan, penne, pesto,
    pickle, pine nut, pistachio, protein powder, quinoa, raisin, rice, rice cake, rice noodle, salsa, salt, sauce, seed,
    sesame, soy sauce, spaghetti, spice, stock, sugar, sunflower seed, syrup, tahini, tomato paste, tomato sauce,
    turmeric, vanilla, vinegar, walnut, whey, yeast`,
  BEVERAGES: `
    almond milk, beer, cider, coffee, cola, cordial, drink, juice, kombucha, lemonade, oat milk, orange juice, soda,
    soda water, sparkling water, soy milk, tea, tonic, water, wine`,
  HOUSEHOLD: `
    baking paper, battery, bin bag, bleach, candle, cling film, detergent, dish soap, foil, kitchen roll, laundry,
    napkin, paper towel, shampoo, soap, sponge, tissue, toilet paper, toothpaste, trash bag`,
};
