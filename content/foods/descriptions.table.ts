/**
 * Meals as people type them · the items they mean, with their weights · what is asked about them. "?" has to be looked
 * up.
 */
export const DESCRIPTIONS = `
two eggs and toast with butter | Egg 100 g; Toast with butter 34 g
2 eggs | Egg 100 g
an egg | Egg 50 g
eggs | Egg 100 g
3 scrambled eggs | Scrambled eggs 183 g
eggs, scrambled | Scrambled eggs 122 g
hard boiled egg | Egg 50 g
three egg omelet with cheese | Omelet with cheese 183 g | cheese
omelette with ham, cheese and mushrooms | Omelet with cheese, ham and mushrooms 213 g | eggs, cheese
2 slices of bacon and a fried egg | Bacon 23 g; Fried egg 46 g
4 strips of bacon | Bacon 46 g
oatmeal with banana and honey | Oatmeal with banana and honey 369 g
a bowl of porridge with berries | Oatmeal with berries 305 g | topping
oatmeal made with milk | Oatmeal with milk 235 g | liquid
cereal with milk | Cereal 162 g | cereal, milk
corn flakes with almond milk and a banana | Corn flakes with almond milk and banana 277 g
greek yogurt with granola and blueberries | Greek yogurt with granola and blueberries 275 g
1 cup of plain yogurt | Plain yogurt 245 g
half a bagel with cream cheese | Bagel with cream cheese 79 g
bagel with cream cheese and smoked salmon | Bagel with cream cheese and smoked salmon 184 g
avocado toast with a poached egg | Avocado toast with poached egg 170 g | count
2 slices of whole wheat toast with peanut butter | Whole wheat bread with peanut butter 96 g
toast with jam | Toast with jam 45 g
peanut butter on toast | Toast with peanut butter 57 g
pancakes with maple syrup | Pancake with maple syrup 116 g
3 pancakes with butter and syrup | Pancake with butter and maple syrup 163 g
waffle with strawberries and whipped cream | Waffle with strawberries and whipped cream 165 g
french toast | French toast 118 g
croissant and a cappuccino | Croissant 57 g; Cappuccino 220 g | size, milk
blueberry muffin | Muffin 113 g
black coffee | Black coffee 237 g
coffee with milk | Black coffee with milk 267 g
coffee with milk and sugar | Black coffee with milk and sugar 271 g
coffee with 2 sugars | Black coffee with sugar 245 g
large latte | Latte 459 g | milk
oat milk latte | Latte with oat milk 340 g | size
iced latte with almond milk | Latte with almond milk 340 g | size
cup of tea with milk | Tea with milk 267 g
green tea | Green tea 237 g
glass of orange juice | Orange juice 248 g
oj | Orange juice 248 g
smoothie with banana and spinach | Smoothie with banana and spinach 321 g
protein shake with milk | Protein shake with milk 276 g | liquid
a scoop of protein powder in water | Protein powder 32 g; Water 237 g
chicken sandwich | Sandwich with chicken 187 g | filling
turkey and cheese sandwich | Sandwich with turkey and cheese 215 g | filling, cheese
ham on rye | Sandwich with ham 120 g
ham and cheese sandwich on whole wheat | Sandwich with ham and cheese 221 g | cheese
cheese sandwich | Sandwich with cheese 155 g | cheese
blt | BLT 161 g
peanut butter and jelly sandwich | Peanut butter and jelly 110 g
tuna sandwich | Tuna sandwich 214 g
grilled cheese and tomato soup | Grilled cheese 109 g; Tomato soup 300 g
club sandwich, no mayo | Club sandwich 245 g
chicken wrap | Wrap with chicken 215 g | filling
burrito | Burrito 412 g | filling
chicken burrito | Burrito with chicken 412 g | filling
large burrito, no rice | Burrito 408 g | filling
burrito bowl with steak and guacamole | Burrito bowl with steak and guacamole 368 g
2 beef tacos | Taco with beef 220 g | filling
three fish tacos with salsa | Taco with fish and salsa 330 g | filling
cheese quesadilla | Quesadilla with cheese 142 g | cheese
nachos with beef | Nachos with beef 258 g | meat
chicken fajitas | Fajitas with chicken 370 g | filling
cheeseburger | Cheeseburger 212 g
double cheeseburger and fries | Cheeseburger 302 g; French fries 117 g
burger with no bun | Hamburger 147 g
burger without onions and tomato | Hamburger 161 g
veggie burger with avocado | Veggie burger with avocado 196 g
bacon cheeseburger, large fries and a coke | Cheeseburger with bacon 235 g; French fries 154 g; Cola 368 g
hot dog with mustard | Hot dog with mustard 101 g
pizza | Pizza 208 g
2 slices of pizza | Pizza 208 g
2 slices of pepperoni pizza | Pepperoni pizza 230 g
3 pieces of pizza with mushrooms | Pizza with mushrooms 356 g
half a pizza | Pizza 415 g
chicken caesar salad | Caesar salad with chicken 279 g | protein
greek salad | Greek salad 334 g
salad with chicken and feta | Salad with chicken and feta 350 g | protein
small side salad with ranch | Salad with ranch dressing 165 g
tuna salad | Tuna salad 158 g
spaghetti bolognese | Spaghetti bolognese 375 g
pasta with tomato sauce | Pasta with sauce 335 g
pasta with pesto and chicken | Pesto pasta with chicken 338 g | protein
spaghetti and meatballs | Spaghetti and meatballs 447 g
mac and cheese | Macaroni and cheese 250 g
a plate of lasagna | Lasagna 300 g
chicken stir fry with rice | Stir fry with chicken and rice 458 g | protein, base
beef stir fry | Stir fry with beef 300 g | protein
salmon with rice and broccoli | Salmon 150 g; White rice 158 g; Broccoli 156 g
grilled salmon, brown rice and asparagus | Salmon 150 g; Brown rice 202 g; Asparagus 180 g
chicken breast 200g, rice 150g, broccoli | Chicken breast 200 g; White rice 150 g; Broccoli 156 g
200 g chicken breast | Chicken breast 200 g
150g of cooked rice | White rice 150 g
6 oz steak with mashed potatoes | Steak 170 g; Mashed potatoes 210 g
steak and fries | Steak 200 g; French fries 117 g
chicken curry with rice and naan | Curry 300 g; White rice 158 g; Naan 90 g
curry | Curry 300 g
fish and chips | Fish and chips 320 g
sushi | Sushi roll 168 g
8 pieces of sushi | Sushi roll 224 g
ramen | Ramen 500 g
bowl of chicken noodle soup | Chicken noodle soup 300 g
chili with cheese and sour cream | Chili with cheese and sour cream 305 g
baked potato with butter and sour cream | Baked potato with butter and sour cream 206 g
baked potato with cheese | Baked potato with cheese 201 g
sweet potato fries | Sweet potato fries 117 g
mashed potatoes and gravy | Mashed potatoes 210 g; Gravy 60 g
rotisserie chicken with green beans | Rotisserie chicken 140 g; Green beans 125 g
6 chicken wings with ranch | Chicken wings with ranch dressing 234 g
chicken nuggets and ketchup | Chicken nuggets 96 g; Ketchup 17 g
shrimp fried rice | Shrimp 85 g; Fried rice 200 g
tofu stir fry | Stir fry with tofu 300 g
lentil soup with bread | Lentil soup 300 g; White bread 29 g
hummus and carrots | Hummus 30 g; Carrots 122 g
chips and guac | Potato chips 28 g; Guacamole 30 g
apple | Apple 182 g
an apple and a handful of almonds | Apple 182 g; Almonds 28 g
2 apples and a banana | Apple 364 g; Banana 118 g
banana with peanut butter | Banana with peanut butter 150 g
1 1/2 cups of rice | White rice 237 g
½ cup oats | Oats 41 g
one and a half cups of milk | Whole milk 366 g
a dozen eggs | Egg 600 g
2-3 eggs | Egg 125 g
1/2 avocado | Avocado 75 g
3 tbsp olive oil | Olive oil 41 g
2 tablespoons of peanut butter | Peanut butter 32 g
1 oz cheddar | Cheddar 28 g
8 fl oz of milk | Whole milk 241 g
grapes | Grapes 151 g
10 grapes | Grapes 50 g
a handful of nuts | Mixed nuts 28 g
protein bar | Protein bar 60 g
granola bar | Granola bar 25 g
rice cakes with almond butter | Rice cake with almond butter 50 g
popcorn | Popcorn 24 g
dark chocolate | Dark chocolate 30 g
2 squares of dark chocolate | Dark chocolate 20 g
3 cookies and a glass of milk | Chocolate chip cookie 48 g; Whole milk 244 g
ice cream | Ice cream 132 g
2 scoops of ice cream | Ice cream 132 g
slice of cheesecake | Cheesecake 80 g
a slice of apple pie with ice cream | Apple pie 117 g; Ice cream 132 g
chocolate cake | Cake 64 g
donut | Donut 60 g
glass of red wine | Red wine 147 g
2 beers | Beer 712 g
a beer and peanuts | Beer 356 g; Peanuts 28 g
gin and tonic | Gin and tonic 240 g
diet coke | Diet cola 355 g
water with lemon | Water with lemon 245 g
bananna | Banana 118 g
chiken brest with brocoli | Chicken breast 172 g; Broccoli 156 g
avacado toast | Avocado toast 120 g | count
sandwhich with turkey | Sandwich with turkey 187 g | filling
icecream | Ice cream 132 g
cheese burger | Cheeseburger 212 g
for breakfast i had 2 eggs and a coffee | Egg 100 g; Black coffee 237 g
lunch: turkey sandwich and an apple | Sandwich with turkey 187 g; Apple 182 g | filling
had some soup for dinner | Chicken noodle soup 300 g
zorbian stew | Zorbian stew ?
jackfruit tacos | Taco 220 g | count, filling
`;
