/** What each shipped recipe says of itself, and how it is cooked, by the English sentence. */
export const RECIPE_TEXTS: Readonly<Record<string, string>> = {
  'Stirred together at night, ready when you are.': 'Se mezcla por la noche y te espera lista.',
  'Stir the oats, chia seeds, milk, yogurt and honey together in a bowl.':
    'Mezcla la avena, la chía, la leche, el yogur y la miel en un tazón.',
  'Share it between two jars and press the berries in on top.':
    'Repártelo en dos frascos y hunde los frutos rojos por encima.',
  'Close the jars and chill them for 8 hours, or overnight.':
    'Cierra los frascos y déjalos en el refrigerador 8 horas o toda la noche.',
  'They keep for three days in the fridge.': 'Duran tres días en el refrigerador.',
  'Five ingredients, one blender, no flour.': 'Cinco ingredientes y una licuadora, sin harina.',
  'Blend the bananas, eggs, oats and cinnamon until smooth, then let the batter rest for 5 minutes.':
    'Licúa los plátanos, los huevos, la avena y la canela hasta que quede terso, y deja reposar la mezcla 5 minutos.',
  'Melt a little coconut oil in a pan over medium heat.':
    'Derrite un poco de aceite de coco en un sartén a fuego medio.',
  'Pour in small rounds and bake them for 2 to 3 minutes, until bubbles open on top. Turn them and bake for 1 minute more.':
    'Vierte porciones pequeñas y cocínalas de 2 a 3 minutos, hasta que se abran burbujas arriba. Voltéalas y cocínalas 1 minuto más.',
  'Serve with the blueberries.': 'Sírvelos con los arándanos.',
  'Soft inside, salty and green.': 'Suave por dentro, salado y verde.',
  'Heat the olive oil in a pan over medium heat and wilt the spinach in it for 1 minute.':
    'Calienta el aceite de oliva en un sartén a fuego medio y cocina ahí las espinacas 1 minuto, hasta que se ablanden.',
  'Beat the eggs with the pepper, pour them over and draw the set edges inwards for 2 minutes.':
    'Bate los huevos con la pimienta, viértelos encima y lleva hacia el centro las orillas cuajadas durante 2 minutos.',
  'Crumble the feta on one half, fold the other over it and let it stand for 1 minute.':
    'Desmorona el feta sobre una mitad, dobla la otra encima y deja reposar 1 minuto.',
  'Crisp rye, creamy avocado and a soft yolk.': 'Centeno crujiente, aguacate cremoso y yema suave.',
  'Boil the eggs for 7 minutes, then put them in cold water.':
    'Cuece los huevos 7 minutos y pásalos a agua fría.',
  'Mash the avocado with the lemon juice and the salt. Toast the bread meanwhile.':
    'Machaca el aguacate con el jugo de limón y la sal. Mientras, tuesta el pan.',
  'Spread the toast, lay slices of tomato on it and halve the eggs over the top.':
    'Unta el pan, pon encima rebanadas de jitomate y los huevos en mitades.',
  'All that scrambled eggs can do, from beans.': 'Todo lo que hacen los huevos revueltos, pero con soya.',
  'Cut the bell pepper and the green onions small and fry them in the oil for 4 minutes.':
    'Pica el pimiento y las cebollitas de cambray y fríelos en el aceite 4 minutos.',
  'Crumble in the tofu with the turmeric, cumin and salt, and fry for 5 minutes.':
    'Desmorona encima el tofu con la cúrcuma, el comino y la sal, y fríe 5 minutos.',
  'Fold in the spinach until it wilts, about 1 minute.':
    'Incorpora las espinacas hasta que se ablanden, más o menos 1 minuto.',
  'A deli breakfast in ten minutes.': 'Un desayuno de cafetería en diez minutos.',
  'Halve the bagels and toast them for 2 minutes.': 'Abre los bagels a la mitad y tuéstalos 2 minutos.',
  'Stir the dill into the cream cheese and spread it.': 'Mezcla el eneldo con el queso crema y úntalo.',
  'Top with the salmon, thin slices of cucumber and the capers.':
    'Cubre con el salmón, rebanadas delgadas de pepino y las alcaparras.',
  'Eggs poached in spiced tomatoes, eaten from the pan.':
    'Huevos cocidos en jitomate especiado, directo del sartén.',
  'Slice the onion and bell pepper and soften them in the oil for 8 minutes.':
    'Rebana la cebolla y el pimiento y ablándalos en el aceite 8 minutos.',
  'Add the chopped garlic, the cumin and the paprika and stir for 1 minute.':
    'Agrega el ajo picado, el comino y la páprika y revuelve 1 minuto.',
  'Pour in the tomatoes and simmer for 10 minutes, until the sauce is thick.':
    'Vierte el jitomate y cocina a fuego lento 10 minutos, hasta que la salsa espese.',
  'Make four hollows, break an egg into each, cover the pan and cook for 5 to 7 minutes.':
    'Haz cuatro huecos, rompe un huevo en cada uno, tapa el sartén y cocina de 5 a 7 minutos.',
  'Scatter the parsley over it.': 'Espolvorea el perejil encima.',
  'Three minutes, and good for the whole morning.': 'Tres minutos, y te dura toda la mañana.',
  'Toast the bread for 2 minutes and spread it with the peanut butter.':
    'Tuesta el pan 2 minutos y úntalo con la crema de cacahuate.',
  'Slice the banana over it and scatter on the hemp seeds.':
    'Pon encima el plátano en rodajas y espolvorea las semillas de cáñamo.',
  'Layers of yogurt, berries and crunch.': 'Capas de yogur, fresas y algo crujiente.',
  'Slice the strawberries and stir the honey into them.': 'Rebana las fresas y mézclalas con la miel.',
  'Layer the yogurt, the strawberries and the granola in two glasses.':
    'Pon capas de yogur, fresas y granola en dos vasos.',
  'Keep the granola apart until you eat, so that it stays crisp.':
    'Guarda la granola aparte hasta la hora de comer, para que siga crujiente.',
  'Sets by itself while you sleep.': 'Cuaja solo mientras duermes.',
  'Whisk the chia seeds with the coconut milk, the almond milk and the vanilla.':
    'Bate la chía con la leche de coco, la leche de almendra y la vainilla.',
  'Let it stand for 10 minutes and whisk again, so that no lumps form.':
    'Déjalo reposar 10 minutos y bate otra vez, para que no se formen grumos.',
  'Chill it for 4 hours and serve it with the raspberries.':
    'Refrigéralo 4 horas y sírvelo con las frambuesas.',
  'Wrapped tight, and just as good from the freezer.': 'Bien envuelto, e igual de bueno si lo congelas.',
  'Melt the butter, pour in the beaten eggs and stir over low heat for 4 minutes, until just set.':
    'Derrite la mantequilla, vierte los huevos batidos y revuelve a fuego bajo 4 minutos, hasta que apenas cuajen.',
  'Warm the drained beans with half of the salsa for 3 minutes.':
    'Calienta los frijoles escurridos con la mitad de la salsa 3 minutos.',
  'Lay the eggs, beans, sliced avocado and cheddar on the tortillas and roll them up.':
    'Reparte los huevos, los frijoles, el aguacate rebanado y el cheddar en las tortillas y enróllalas.',
  'Brown the burritos in a dry pan for 2 minutes on each side. Serve with the rest of the salsa.':
    'Dora los burritos en un sartén seco 2 minutos por lado. Sírvelos con el resto de la salsa.',
  'For mornings that begin in the gym.': 'Para las mañanas que empiezan en el gimnasio.',
  'Put the milk, banana, protein powder, cocoa powder and almond butter in a blender.':
    'Pon la leche, el plátano, la proteína en polvo, el cacao y la crema de almendra en la licuadora.',
  'Blend for 45 seconds and drink it cold.': 'Licúa 45 segundos y tómalo frío.',
  'A tray of small breakfasts for the week.': 'Una charola de desayunos pequeños para la semana.',
  'Heat the oven to 180 °C and brush eight muffin cups with some of the oil.':
    'Calienta el horno a 180 °C y barniza ocho moldes de muffin con parte del aceite.',
  'Fry the sliced mushrooms in the rest of the oil for 6 minutes, and wilt the spinach with them.':
    'Fríe los champiñones rebanados en el resto del aceite 6 minutos y ablanda con ellos las espinacas.',
  'Share both between the cups. Beat the eggs with the salt, pour them over and grate the cheddar on top.':
    'Repártelos en los moldes. Bate los huevos con la sal, viértelos encima y ralla el cheddar.',
  'Bake for 15 to 18 minutes, until the middle is firm.':
    'Hornea de 15 a 18 minutos, hasta que el centro esté firme.',
  'Hardly any carbs, and plenty to hold you.': 'Casi sin carbohidratos, y te llena de verdad.',
  'Heat the oven to 200 °C. Halve the avocados and widen the hollows with a spoon.':
    'Calienta el horno a 200 °C. Parte los aguacates a la mitad y agranda los huecos con una cuchara.',
  'Set them in a small dish, break an egg into each half and grind pepper over them.':
    'Acomódalos en un refractario pequeño, rompe un huevo en cada mitad y muele pimienta encima.',
  'Bake for 14 to 16 minutes. Fry the bacon for 5 minutes meanwhile and crumble it on top.':
    'Hornea de 14 a 16 minutos. Mientras, fríe el tocino 5 minutos y desmorónalo encima.',
  'Warm, soft and sweet without sugar.': 'Calientita, suave y dulce sin azúcar.',
  'Grate the apple into a pot and add the rolled oats, oat milk, cinnamon and raisins.':
    'Ralla la manzana en una olla y agrega la avena, la leche de avena, la canela y las pasas.',
  'Bring it to the boil and simmer for 6 to 8 minutes, stirring now and then.':
    'Lleva a hervor y cocina a fuego lento de 6 a 8 minutos, revolviendo de vez en cuando.',
  'Chop the walnuts and scatter them over the bowls.': 'Pica las nueces y espolvoréalas sobre los tazones.',
  'One pan of colour under two soft eggs.': 'Un sartén lleno de color bajo dos huevos suaves.',
  'Dice the sweet potatoes small and fry them in the oil for 10 minutes, stirring twice.':
    'Corta el camote en cubos pequeños y fríelo en el aceite 10 minutos, revolviendo dos veces.',
  'Add the diced onion and bell pepper, the paprika and the salt, and fry for 7 minutes.':
    'Agrega la cebolla y el pimiento en cubos, la páprika y la sal, y fríe 7 minutos.',
  'Make four hollows, break in the eggs, cover the pan and cook for 4 to 5 minutes.':
    'Haz cuatro huecos, rompe ahí los huevos, tapa el sartén y cocina de 4 a 5 minutos.',
  'Cool and light, with more protein than it looks.': 'Fresco y ligero, con más proteína de la que parece.',
  'Cut the cantaloupe into cubes and lay them over the cottage cheese.':
    'Corta el melón en cubos y ponlos sobre el queso cottage.',
  'Finish with the pumpkin seeds and the torn mint.':
    'Termina con las semillas de calabaza y la menta troceada.',
  'Lean, peppery, and ready before the coffee is.': 'Magras, especiadas y listas antes que el café.',
  'Grate the apple and knead it into the turkey with the thyme, paprika and salt.':
    'Ralla la manzana y amásala con el pavo, el tomillo, la páprika y la sal.',
  'Shape eight flat patties and let them rest for 5 minutes.':
    'Forma ocho tortitas planas y déjalas reposar 5 minutos.',
  'Fry them in the oil for 4 to 5 minutes on each side.': 'Fríelas en el aceite de 4 a 5 minutos por lado.',
  'Tastes of mango, looks like spinach.': 'Sabe a mango y parece espinaca.',
  'Peel the mango and the ginger and cut them up.': 'Pela el mango y el jengibre y pártelos.',
  'Blend them with the banana, spinach and coconut water for 1 minute.':
    'Licúalos con el plátano, las espinacas y el agua de coco 1 minuto.',
  'Soft eggs, cold salmon, no bread needed.': 'Huevos suaves y salmón frío, sin necesidad de pan.',
  'Warm the oil in a pan and stir the beaten eggs in it over low heat for 3 to 4 minutes.':
    'Calienta el aceite en un sartén y revuelve ahí los huevos batidos a fuego bajo de 3 a 4 minutos.',
  'Slice the avocado and sprinkle it with the lemon juice.':
    'Rebana el aguacate y rocíalo con el jugo de limón.',
  'Lay the salmon beside both and scatter the dill over everything.':
    'Pon el salmón al lado y espolvorea el eneldo sobre todo.',
  'Warm chicken over cold, crisp vegetables.': 'Pollo caliente sobre verduras frías y crujientes.',
  'Rub the chicken with half of the olive oil and the oregano.':
    'Unta el pollo con la mitad del aceite de oliva y el orégano.',
  'Fry it for 5 to 6 minutes on each side and let it rest for 5 minutes.':
    'Fríelo de 5 a 6 minutos por lado y déjalo reposar 5 minutos.',
  'Cut the cucumber, tomatoes and bell pepper into large pieces and mix them with the olives, the lemon juice and the rest of the olive oil.':
    'Corta el pepino, el jitomate y el pimiento en trozos grandes y mézclalos con las aceitunas, el jugo de limón y el resto del aceite de oliva.',
  'Slice the chicken over the salad and crumble the feta on top.':
    'Rebana el pollo sobre la ensalada y desmorona el feta encima.',
  'From the cupboard to the table without a stove.': 'De la alacena a la mesa sin prender la estufa.',
  'Slice the onion very thinly and leave it in the lemon juice for 5 minutes.':
    'Rebana la cebolla muy delgada y déjala en el jugo de limón 5 minutos.',
  'Rinse the beans and flake the tuna.': 'Enjuaga las alubias y desmenuza el atún.',
  'Toss both with the onion, the chopped tomato and parsley, and the olive oil.':
    'Mézclalos con la cebolla, el jitomate y el perejil picados y el aceite de oliva.',
  'Thick, golden, and ready in half an hour.': 'Espesa, dorada y lista en media hora.',
  'Chop the onion, garlic and carrots and soften them in the olive oil for 6 minutes.':
    'Pica la cebolla, el ajo y las zanahorias y ablándalos en el aceite de oliva 6 minutos.',
  'Stir in the cumin, then the lentils and the stock.': 'Agrega el comino y luego las lentejas y el caldo.',
  'Simmer for 18 to 20 minutes, until everything is soft.':
    'Cocina a fuego lento de 18 a 20 minutos, hasta que todo esté suave.',
  'Blend half of the soup, stir it back in and finish with the lemon juice.':
    'Licúa la mitad de la sopa, regrésala a la olla y termina con el jugo de limón.',
  'Fits in one hand and in any bag.': 'Cabe en una mano y en cualquier bolsa.',
  'Spread the hummus over the tortilla and lay the turkey and the spinach on it.':
    'Unta el hummus en la tortilla y pon encima el pavo y las espinacas.',
  'Cut the carrot and the cucumber into sticks and put them in the middle.':
    'Corta la zanahoria y el pepino en bastones y ponlos en el centro.',
  'Fold in the sides, roll it up tightly and cut it in half.':
    'Dobla los lados hacia dentro, enrolla bien apretado y corta a la mitad.',
  'Lime, avocado and plenty of colour.': 'Limón, aguacate y mucho color.',
  'Rinse the quinoa, simmer it in 300 ml of water for 15 minutes and let it stand for 3 minutes.':
    'Enjuaga la quinoa, cuécela en 300 ml de agua 15 minutos a fuego lento y déjala reposar 3 minutos.',
  'Warm the drained beans and the corn for 3 minutes.':
    'Calienta los frijoles escurridos y el elote 3 minutos.',
  'Dice the tomato and the avocado. Stir the juice of the lime into the olive oil.':
    'Corta en cubos el jitomate y el aguacate. Mezcla el jugo del limón con el aceite de oliva.',
  'Fill two bowls, pour the dressing over them and scatter the cilantro on top.':
    'Llena dos tazones, vierte el aderezo y espolvorea el cilantro encima.',
  'Crunchy cups with a mustard and yogurt dressing.': 'Tacitas crujientes con aderezo de mostaza y yogur.',
  'Fry the chicken in the olive oil for 6 minutes on each side, then dice it.':
    'Fríe el pollo en el aceite de oliva 6 minutos por lado y córtalo en cubos.',
  'Stir the yogurt, mustard and parmesan together and mix in the chicken and the sliced celery.':
    'Mezcla el yogur, la mostaza y el parmesano y agrega el pollo y el apio rebanado.',
  'Fill it into leaves of lettuce.': 'Sírvelo en hojas de lechuga.',
  'Noodles that are better the next day.': 'Fideos que saben mejor al día siguiente.',
  'Boil the soba noodles and the edamame for 4 to 5 minutes and rinse them under cold water.':
    'Cuece los fideos soba y el edamame de 4 a 5 minutos y enjuágalos con agua fría.',
  'Whisk the soy sauce, sesame oil and vinegar together.':
    'Bate la salsa de soya, el aceite de ajonjolí y el vinagre.',
  'Shred the red cabbage and the carrot, toss everything and scatter the sesame seeds over it.':
    'Corta la col morada y la zanahoria en tiras finas, mezcla todo y espolvorea el ajonjolí.',
  'The classic with something to chew on.': 'La clásica, con algo que masticar.',
  'Drain the chickpeas and cut the tomatoes and the mozzarella into pieces.':
    'Escurre los garbanzos y corta el jitomate y la mozzarella en trozos.',
  'Toss them with the olive oil, the balsamic vinegar and the torn basil.':
    'Mézclalos con el aceite de oliva, el vinagre balsámico y la albahaca troceada.',
  'Let it stand for 10 minutes, so that the tomatoes give their juice.':
    'Déjala reposar 10 minutos, para que el jitomate suelte su jugo.',
  'Fresh, filling and low in carbs.': 'Fresca, llenadora y baja en carbohidratos.',
  'Fry the shrimp in half of the olive oil for 2 minutes on each side.':
    'Fríe los camarones en la mitad del aceite de oliva 2 minutos por lado.',
  'Slice the avocados and the cucumber over the mixed greens.':
    'Rebana los aguacates y el pepino sobre la mezcla de hojas.',
  'Whisk the lime juice with the rest of the olive oil and the chopped cilantro, and pour it over everything.':
    'Bate el jugo de limón con el resto del aceite de oliva y el cilantro picado, y viértelo sobre todo.',
  'A whole meal on one plate.': 'Una comida completa en un solo plato.',
  'Boil the potatoes for 12 minutes. Add the green beans and the eggs and boil for 6 minutes more.':
    'Cuece las papas 12 minutos. Agrega los ejotes y los huevos y cuece 6 minutos más.',
  'Shake the olive oil, mustard and vinegar in a jar.':
    'Agita el aceite de oliva, la mostaza y el vinagre en un frasco.',
  'Halve the eggs and the potatoes and lay them out with the beans, the tuna, the tomato and the olives.':
    'Parte los huevos y las papas a la mitad y acomódalos con los ejotes, el atún, el jitomate y las aceitunas.',
  'Pour the dressing over while the potatoes are still warm.':
    'Vierte el aderezo mientras las papas siguen tibias.',
  'A tray of vegetables does the work.': 'Una charola de verduras hace el trabajo.',
  'Heat the oven to 220 °C. Cut the zucchini, bell peppers and onion into chunks.':
    'Calienta el horno a 220 °C. Corta la calabacita, los pimientos y la cebolla en trozos.',
  'Toss them with the drained chickpeas and two thirds of the olive oil and roast them for 25 minutes.':
    'Mézclalos con los garbanzos escurridos y dos tercios del aceite de oliva y hornéalos 25 minutos.',
  'Pour 400 ml of boiling water over the couscous, cover it for 5 minutes and loosen it with a fork.':
    'Vierte 400 ml de agua hirviendo sobre el cuscús, tápalo 5 minutos y suéltalo con un tenedor.',
  'Fold everything together with the lemon juice, the mint and the rest of the olive oil.':
    'Mezcla todo con el jugo de limón, la menta y el resto del aceite de oliva.',
  'No mayonnaise, and plenty of crunch.': 'Sin mayonesa y bien crujiente.',
  'Boil the eggs for 9 minutes and cool them in cold water.':
    'Cuece los huevos 9 minutos y enfríalos en agua fría.',
  'Chop them and mix them with the yogurt, the mustard, the diced celery and the green onions.':
    'Pícalos y mézclalos con el yogur, la mostaza, el apio en cubos y las cebollitas de cambray.',
  'Pile it on the bread.': 'Sírvela sobre el pan.',
  'Sweet from the oven, smooth from the blender.': 'Dulce por el horno, tersa por la licuadora.',
  'Heat the oven to 200 °C. Halve the tomatoes, quarter the onion and lay them on a tray with the garlic and the olive oil.':
    'Calienta el horno a 200 °C. Parte los jitomates a la mitad y la cebolla en cuartos, y ponlos en una charola con el ajo y el aceite de oliva.',
  'Roast them for 30 minutes.': 'Hornéalos 30 minutos.',
  'Blend them with the stock, the drained beans and the basil, and warm the soup for 5 minutes.':
    'Licúalos con el caldo, las alubias escurridas y la albahaca, y calienta la sopa 5 minutos.',
  'A sauce that makes anything taste good.': 'Una salsa que hace rico cualquier cosa.',
  'Soak the noodles in boiling water for 6 minutes and drain them.':
    'Remoja los fideos en agua hirviendo 6 minutos y escúrrelos.',
  'Stir the peanut butter, the lime juice and the coconut milk into a smooth sauce.':
    'Mezcla la crema de cacahuate, el jugo de limón y la leche de coco hasta tener una salsa tersa.',
  'Cut the bell pepper and the carrots into thin strips and toss them with the noodles and the sauce.':
    'Corta el pimiento y las zanahorias en tiras delgadas y mézclalos con los fideos y la salsa.',
  'Finish with the chopped peanuts and the cilantro.': 'Termina con los cacahuates picados y el cilantro.',
  'Pink in the middle, with blue cheese and walnuts.': 'Rosado por dentro, con queso azul y nueces.',
  'Take the steak out of the fridge 20 minutes before and pat it dry.':
    'Saca el bistec del refrigerador 20 minutos antes y sécalo con papel.',
  'Fry it in a little olive oil for 3 to 4 minutes on each side and let it rest for 5 minutes.':
    'Fríelo en un poco de aceite de oliva de 3 a 4 minutos por lado y déjalo reposar 5 minutos.',
  'Dress the spinach and the sliced radishes with the rest of the olive oil and the balsamic vinegar.':
    'Adereza las espinacas y los rábanos rebanados con el resto del aceite de oliva y el vinagre balsámico.',
  'Slice the steak over it and crumble the blue cheese and the walnuts on top.':
    'Rebana el bistec encima y desmorona el queso azul y las nueces.',
  'Soft inside, smoky beans on top.': 'Suaves por dentro, con frijoles ahumados encima.',
  'Heat the oven to 200 °C, prick the sweet potatoes and bake them for 40 to 45 minutes.':
    'Calienta el horno a 200 °C, pica los camotes con un tenedor y hornéalos de 40 a 45 minutos.',
  'Warm the drained beans with the salsa and the paprika for 4 minutes.':
    'Calienta los frijoles escurridos con la salsa y la páprika 4 minutos.',
  'Cut the potatoes open, fill them and top them with the avocado, mashed with the lime juice.':
    'Abre los camotes, rellénalos y ponles encima el aguacate machacado con el jugo de limón.',
  'Keeps for days and gets better.': 'Dura varios días y cada vez sabe mejor.',
  'Simmer the lentils for 20 to 22 minutes, until just tender, and rinse them cold.':
    'Cuece las lentejas a fuego lento de 20 a 22 minutos, hasta que apenas estén suaves, y enjuágalas con agua fría.',
  'Dice the cucumber, the tomatoes and the onion and chop the parsley.':
    'Corta en cubos el pepino, el jitomate y la cebolla y pica el perejil.',
  'Toss everything with the olive oil and the vinegar and crumble in the feta.':
    'Mezcla todo con el aceite de oliva y el vinagre y desmorona el feta encima.',
  'All the pesto, none of the pasta.': 'Todo el pesto y nada de pasta.',
  'Cut the zucchini into long, thin ribbons.': 'Corta la calabacita en listones largos y delgados.',
  'Dice the chicken and fry it in the olive oil for 8 to 10 minutes.':
    'Corta el pollo en cubos y fríelo en el aceite de oliva de 8 a 10 minutos.',
  'Add the zucchini and the halved tomato and stir for 2 minutes.':
    'Agrega la calabacita y el jitomate en mitades y revuelve 2 minutos.',
  'Take the pan off the heat, fold in the pesto and scatter the pine nuts over it.':
    'Retira el sartén del fuego, incorpora el pesto y espolvorea los piñones.',
  'Golden tofu, quick pickles, warm rice.': 'Tofu dorado, encurtidos rápidos y arroz caliente.',
  'Cook the white rice for 12 minutes and let it stand for 5 minutes.':
    'Cuece el arroz blanco 12 minutos y déjalo reposar 5 minutos.',
  'Cut the carrots and the cucumber into sticks and leave them in the rice vinegar for 15 minutes.':
    'Corta las zanahorias y el pepino en bastones y déjalos en el vinagre de arroz 15 minutos.',
  'Press the tofu dry, cube it and turn it in the cornstarch.':
    'Presiona el tofu para secarlo, córtalo en cubos y pásalo por la fécula de maíz.',
  'Fry it in the sesame oil for 8 minutes, until crisp all round, and pour the soy sauce over it.':
    'Fríelo en el aceite de ajonjolí 8 minutos, hasta que quede crujiente por todos lados, y vierte encima la salsa de soya.',
  'Serve it on the rice, with the pickles beside it.': 'Sírvelo sobre el arroz, con los encurtidos al lado.',
  'Tomato, lemon and flaky fish in one pot.': 'Jitomate, limón y pescado suave en una sola olla.',
  'Soften the chopped onion and garlic in the olive oil for 5 minutes and stir in the paprika.':
    'Ablanda la cebolla y el ajo picados en el aceite de oliva 5 minutos y agrega la páprika.',
  'Add the tomatoes and the drained beans and simmer for 8 minutes.':
    'Agrega el jitomate y las alubias escurridas y cocina a fuego lento 8 minutos.',
  'Lay the cod on top, cover the pot and cook it for 6 to 7 minutes, until it flakes.':
    'Pon el bacalao encima, tapa la olla y cocínalo de 6 a 7 minutos, hasta que se desmenuce.',
  'One tray, twenty minutes, forty grams of protein.':
    'Una charola, veinte minutos, cuarenta gramos de proteína.',
  'Heat the oven to 200 °C. Toss the broccoli and the sliced bell pepper with half of the olive oil and roast them for 8 minutes.':
    'Calienta el horno a 200 °C. Mezcla el brócoli y el pimiento rebanado con la mitad del aceite de oliva y hornéalos 8 minutos.',
  'Rub the salmon with the rest of the olive oil and the crushed garlic and lay it between the vegetables.':
    'Unta el salmón con el resto del aceite de oliva y el ajo machacado y ponlo entre las verduras.',
  'Roast everything for 10 to 12 minutes more.': 'Hornea todo de 10 a 12 minutos más.',
  'Finish with the lemon juice and the dill.': 'Termina con el jugo de limón y el eneldo.',
  'The one that everybody who lifts knows, but good.': 'El que conoce todo el que levanta pesas, pero rico.',
  'Cook the rice for 12 minutes and let it stand for 5 minutes.':
    'Cuece el arroz 12 minutos y déjalo reposar 5 minutos.',
  'Cut the chicken into strips and fry them in the sesame oil for 6 minutes.':
    'Corta el pollo en tiras y fríelas en el aceite de ajonjolí 6 minutos.',
  'Add the chopped garlic and ginger and the broccoli with a splash of water, cover the pan and steam for 4 minutes.':
    'Agrega el ajo y el jengibre picados y el brócoli con un chorrito de agua, tapa el sartén y cocina al vapor 4 minutos.',
  'Stir in the soy sauce and the honey, let it bubble for 1 minute and serve it on the rice.':
    'Agrega la salsa de soya y la miel, deja que burbujee 1 minuto y sírvelo sobre el arroz.',
  'Makes enough for tomorrow, when it tastes better.': 'Alcanza para mañana, cuando sabe mejor.',
  'Chop the onions, bell peppers and garlic and soften them in the olive oil for 8 minutes.':
    'Pica las cebollas, los pimientos y el ajo y ablándalos en el aceite de oliva 8 minutos.',
  'Add the turkey and fry it for 7 minutes, until it crumbles.':
    'Agrega el pavo y fríelo 7 minutos, hasta que se desmorone.',
  'Stir in the chili powder and the cumin, then the tomatoes and the drained beans.':
    'Agrega el chile en polvo y el comino, y luego el jitomate y los frijoles escurridos.',
  'Simmer for 25 to 30 minutes, stirring now and then.':
    'Cocina a fuego lento de 25 a 30 minutos, revolviendo de vez en cuando.',
  'Slow sauce, little fat.': 'Salsa lenta, poca grasa.',
  'Chop the carrots, celery and onion finely and soften them in the olive oil for 8 minutes.':
    'Pica finamente las zanahorias, el apio y la cebolla y ablándalos en el aceite de oliva 8 minutos.',
  'Mince the beef, add it and brown it for 6 minutes.': 'Pica la carne de res, agrégala y dórala 6 minutos.',
  'Stir in the tomato paste and the chopped tomatoes and simmer for 35 minutes.':
    'Agrega el puré de tomate concentrado y el jitomate picado y cocina a fuego lento 35 minutos.',
  'Boil the pasta for 9 to 10 minutes, toss it with the sauce and grate the parmesan over it.':
    'Cuece la pasta de 9 a 10 minutos, mézclala con la salsa y ralla el parmesano encima.',
  'Creamy without cream, on the table in thirty minutes.':
    'Cremoso sin crema, en la mesa en treinta minutos.',
  'Put the rice on: it needs 25 minutes.': 'Pon a cocer el arroz: necesita 25 minutos.',
  'Soften the chopped onion, garlic and ginger in the coconut oil for 5 minutes and stir in the curry powder for 30 seconds.':
    'Ablanda la cebolla, el ajo y el jengibre picados en el aceite de coco 5 minutos y agrega el curry en polvo 30 segundos.',
  'Add the tomatoes, the coconut milk and the drained chickpeas and simmer for 12 minutes.':
    'Agrega el jitomate, la leche de coco y los garbanzos escurridos y cocina a fuego lento 12 minutos.',
  'Stir in the spinach until it wilts, 2 minutes, and serve the curry with the rice.':
    'Agrega las espinacas hasta que se ablanden, 2 minutos, y sirve el curry con el arroz.',
  'Hot pan, quick hands.': 'Sartén caliente, manos rápidas.',
  'Boil the egg noodles for 5 minutes and drain them.': 'Cuece los fideos de huevo 5 minutos y escúrrelos.',
  'Slice the beef thinly and sear it in the sesame oil for 2 minutes. Take it out.':
    'Rebana la carne muy delgada y séllala en el aceite de ajonjolí 2 minutos. Sácala.',
  'Fry the snow peas, the sliced bell pepper and mushrooms and the ginger for 3 minutes.':
    'Fríe los chícharos chinos, el pimiento y los champiñones rebanados y el jengibre 3 minutos.',
  'Put the beef back, add the noodles and the soy sauce and toss for 1 minute.':
    'Regresa la carne, agrega los fideos y la salsa de soya y saltea 1 minuto.',
  'Fifteen minutes from cold to plate.': 'Quince minutos del refrigerador al plato.',
  'Slice the zucchini and fry it in a third of the olive oil for 4 minutes. Take it out.':
    'Rebana la calabacita y fríela en un tercio del aceite de oliva 4 minutos. Sácala.',
  'Warm the rest of the olive oil with the sliced garlic and the paprika for 1 minute.':
    'Calienta el resto del aceite de oliva con el ajo rebanado y la páprika 1 minuto.',
  'Add the shrimp and cook them for 3 minutes, until pink.':
    'Agrega los camarones y cocínalos 3 minutos, hasta que estén rosados.',
  'Toss everything with the lemon juice and the parsley.': 'Mezcla todo con el jugo de limón y el perejil.',
  'The oven does everything but the eating.': 'El horno hace todo menos comer.',
  'Heat the oven to 200 °C. Slice the potatoes thinly, turn them in half of the olive oil and bake them for 10 minutes.':
    'Calienta el horno a 200 °C. Rebana las papas muy delgadas, pásalas por la mitad del aceite de oliva y hornéalas 10 minutos.',
  'Lay the cod, the halved tomatoes and the olives on top and sprinkle them with the oregano and the rest of the olive oil.':
    'Pon encima el bacalao, los jitomates en mitades y las aceitunas, y espolvorea el orégano con el resto del aceite de oliva.',
  'Bake for 12 minutes more and finish with the lemon juice.':
    'Hornea 12 minutos más y termina con el jugo de limón.',
  'Takes the place of takeaway, with a tenth of the carbs.':
    'Sustituye a la comida para llevar, con la décima parte de los carbohidratos.',
  'Fry the chopped bacon for 4 minutes.': 'Fríe el tocino picado 4 minutos.',
  'Add the sesame oil, the ginger and the cauliflower rice and stir for 3 minutes.':
    'Agrega el aceite de ajonjolí, el jengibre y el arroz de coliflor y revuelve 3 minutos.',
  'Push it aside, scramble the eggs in the gap for 1 minute and mix everything with the green onions and the salt.':
    'Hazlo a un lado, revuelve los huevos en el hueco 1 minuto y mezcla todo con las cebollitas de cambray y la sal.',
  'Sunday food for a weekday.': 'Comida de domingo para entre semana.',
  'Heat the oven to 190 °C. Brown the pork in half of the olive oil for 5 minutes and brush it with the mustard.':
    'Calienta el horno a 190 °C. Dora el cerdo en la mitad del aceite de oliva 5 minutos y barnízalo con la mostaza.',
  'Lay it on wedges of apple and onion with the thyme and roast it for 18 to 20 minutes.':
    'Ponlo sobre gajos de manzana y cebolla con el tomillo y hornéalo de 18 a 20 minutos.',
  'Shred the cabbage and fry it in the rest of the olive oil for 8 minutes.':
    'Corta la col en tiras finas y fríela en el resto del aceite de oliva 8 minutos.',
  'Let the meat rest for 5 minutes before you slice it.':
    'Deja reposar la carne 5 minutos antes de rebanarla.',
  'Crisp potatoes, soft onions, no washing up.': 'Papas crujientes, cebolla suave y casi nada que lavar.',
  'Heat the oven to 210 °C. Cut the potatoes, onions and carrots into wedges and toss them with half of the olive oil.':
    'Calienta el horno a 210 °C. Corta las papas, las cebollas y las zanahorias en gajos y mézclalos con la mitad del aceite de oliva.',
  'Rub the chicken thighs with the lemon juice, the garlic, the rosemary and the rest of the olive oil.':
    'Unta los muslos de pollo con el jugo de limón, el ajo, el romero y el resto del aceite de oliva.',
  'Roast everything together for 40 minutes and turn the vegetables after 20 minutes.':
    'Hornea todo junto 40 minutos y voltea las verduras a los 20 minutos.',
  'Soft, spiced, and happy to wait.': 'Suave, especiado y sin prisa.',
  'Cube the eggplants and brown them in three quarters of the olive oil for 10 minutes.':
    'Corta las berenjenas en cubos y dóralas en tres cuartos del aceite de oliva 10 minutos.',
  'Add the chopped onion and garlic, the cumin and the cinnamon and the rest of the olive oil, and stir for 4 minutes.':
    'Agrega la cebolla y el ajo picados, el comino, la canela y el resto del aceite de oliva, y revuelve 4 minutos.',
  'Add the tomatoes and the drained chickpeas and simmer for 20 minutes.':
    'Agrega el jitomate y los garbanzos escurridos y cocina a fuego lento 20 minutos.',
  'Pour 250 ml of boiling water over the couscous, wait for 5 minutes and serve it with the stew.':
    'Vierte 250 ml de agua hirviendo sobre el cuscús, espera 5 minutos y sírvelo con el guiso.',
  'Sticky, sweet and salty in one pan.': 'Pegajoso, dulce y salado en un solo sartén.',
  'Fry the salmon in half of the sesame oil for 4 minutes on each side.':
    'Fríe el salmón en la mitad del aceite de ajonjolí 4 minutos por lado.',
  'Pour in the soy sauce, the honey and the ginger and let the glaze thicken for 2 minutes.':
    'Vierte la salsa de soya, la miel y el jengibre y deja que el glaseado espese 2 minutos.',
  'Wilt the bok choy in the rest of the sesame oil for 3 minutes and scatter the sesame seeds over everything.':
    'Ablanda la col china en el resto del aceite de ajonjolí 3 minutos y espolvorea el ajonjolí sobre todo.',
  'Beef, rice and tomatoes in their own bowls.': 'Res, arroz y jitomate en su propio tazón.',
  'Heat the oven to 190 °C. Boil the rice for 10 minutes and halve the bell peppers.':
    'Calienta el horno a 190 °C. Cuece el arroz 10 minutos y parte los pimientos a la mitad.',
  'Mince the beef and brown it with the chopped onion and the paprika in the olive oil for 8 minutes.':
    'Pica la carne de res y dórala con la cebolla picada y la páprika en el aceite de oliva 8 minutos.',
  'Stir in the rice and half of the tomatoes and fill the peppers with it.':
    'Agrega el arroz y la mitad del jitomate y rellena con eso los pimientos.',
  'Pour the rest of the tomatoes around them, lay the mozzarella on top and bake for 30 to 35 minutes.':
    'Vierte el resto del jitomate alrededor, pon la mozzarella encima y hornea de 30 a 35 minutos.',
  'Creamy, nutty, and stirred only half as long.': 'Cremoso, con sabor a nuez, y con la mitad de revolver.',
  'Soften the chopped onion in the butter for 4 minutes, add the sliced mushrooms and fry for 6 minutes.':
    'Ablanda la cebolla picada en la mantequilla 4 minutos, agrega los champiñones rebanados y fríe 6 minutos.',
  'Stir in the quinoa and the thyme, pour in the stock and simmer for 15 minutes.':
    'Agrega la quinoa y el tomillo, vierte el caldo y cocina a fuego lento 15 minutos.',
  'Beat in the parmesan and let it stand for 2 minutes.': 'Incorpora el parmesano y deja reposar 2 minutos.',
  'Mild, bright, and all from plants.': 'Suave, vivo y todo de plantas.',
  'Cube the tofu, brown it in the coconut oil for 7 minutes and take it out.':
    'Corta el tofu en cubos, dóralo en el aceite de coco 7 minutos y sácalo.',
  'Blend the ginger, the garlic, half of the cilantro and the salt with a little coconut milk, and fry the paste for 1 minute.':
    'Licúa el jengibre, el ajo, la mitad del cilantro y la sal con un poco de leche de coco, y fríe la pasta 1 minuto.',
  'Pour in the rest of the coconut milk, add the green beans and the zucchini and simmer for 7 minutes.':
    'Vierte el resto de la leche de coco, agrega los ejotes y la calabacita y cocina a fuego lento 7 minutos.',
  'Put the tofu back and finish with the lime juice and the rest of the cilantro.':
    'Regresa el tofu y termina con el jugo de limón y el resto del cilantro.',
  'Butter, garlic and a very hot pan.': 'Mantequilla, ajo y un sartén muy caliente.',
  'Salt the steaks with half of the salt and leave them out for 30 minutes.':
    'Sala los bisteces con la mitad de la sal y déjalos fuera del refrigerador 30 minutos.',
  'Sear them in a dry, very hot pan for 2 to 3 minutes on each side.':
    'Séllalos en un sartén seco y muy caliente de 2 a 3 minutos por lado.',
  'Add the butter, the garlic and the rosemary, spoon the butter over for 1 minute and let the steaks rest for 5 minutes.':
    'Agrega la mantequilla, el ajo y el romero, báñalos con la mantequilla 1 minuto y déjalos reposar 5 minutos.',
  'Fry the asparagus in what is left in the pan with the rest of the salt, for 5 minutes.':
    'Fríe los espárragos en lo que quedó en el sartén con el resto de la sal, 5 minutos.',
  'Crunch, lime and no meat missed.': 'Crujientes, con limón, y nadie extraña la carne.',
  'Shred the red cabbage and toss it with half of the lime juice.':
    'Corta la col morada en tiras finas y mézclala con la mitad del jugo de limón.',
  'Fry the drained beans with the cumin in the olive oil for 5 minutes, crushing some of them.':
    'Fríe los frijoles escurridos con el comino en el aceite de oliva 5 minutos, machacando algunos.',
  'Mash the avocado with the rest of the lime juice.': 'Machaca el aguacate con el resto del jugo de limón.',
  'Warm the tortillas for 30 seconds on each side and fill them. Finish with the cilantro.':
    'Calienta las tortillas 30 segundos por lado y rellénalas. Termina con el cilantro.',
  'Rich enough to need nothing beside it but greens.': 'Tan rico que solo pide algo verde al lado.',
  'Brown the chicken thighs in half of the butter for 6 minutes on each side. Take them out.':
    'Dora los muslos de pollo en la mitad de la mantequilla 6 minutos por lado. Sácalos.',
  'Fry the sliced mushrooms in the rest of the butter for 5 minutes with the garlic and the thyme.':
    'Fríe los champiñones rebanados en el resto de la mantequilla 5 minutos con el ajo y el tomillo.',
  'Pour in the cream, stir in the parmesan and the spinach and put the chicken back.':
    'Vierte la crema, agrega el parmesano y las espinacas y regresa el pollo.',
  'Simmer for 8 minutes.': 'Cocina a fuego lento 8 minutos.',
  'Comfort under a crust of sweet potato.': 'Un apapacho bajo una costra de camote.',
  'Boil the peeled sweet potatoes for 15 minutes and mash them with a third of the olive oil.':
    'Cuece los camotes pelados 15 minutos y machácalos con un tercio del aceite de oliva.',
  'Simmer the lentils for 20 minutes and drain them.':
    'Cuece las lentejas a fuego lento 20 minutos y escúrrelas.',
  'Fry the chopped onion and carrots in the rest of the olive oil for 8 minutes and stir in the tomato paste, the thyme, the peas and the lentils.':
    'Fríe la cebolla y las zanahorias picadas en el resto del aceite de oliva 8 minutos y agrega el puré de tomate concentrado, el tomillo, los chícharos y las lentejas.',
  'Spread the mash over it and bake at 200 °C for 20 minutes.':
    'Extiende el puré de camote encima y hornea a 200 °C 20 minutos.',
  'A deep bowl for a late evening.': 'Un tazón hondo para una noche larga.',
  'Boil the eggs for 7 minutes and peel them.': 'Cuece los huevos 7 minutos y pélalos.',
  'Simmer the sliced mushrooms and the bok choy in 800 ml of water for 4 minutes.':
    'Cocina los champiñones rebanados y la col china en 800 ml de agua 4 minutos a fuego lento.',
  'Add the soba noodles for 5 minutes, take the pot off the heat and stir in the miso.':
    'Agrega los fideos soba 5 minutos, retira la olla del fuego y disuelve el miso.',
  'Halve the eggs into the bowls and finish with the green onions and the sesame oil.':
    'Pon los huevos en mitades en los tazones y termina con las cebollitas de cambray y el aceite de ajonjolí.',
  'Smoky strips over rice, or over leaves.': 'Tiras ahumadas sobre arroz, o sobre hojas.',
  'Cook the rice for 12 minutes and let it stand for 4 minutes.':
    'Cuece el arroz 12 minutos y déjalo reposar 4 minutos.',
  'Slice the chicken, the bell peppers and the onion and turn them in the chili powder and the olive oil.':
    'Rebana el pollo, los pimientos y la cebolla y pásalos por el chile en polvo y el aceite de oliva.',
  'Fry them in two batches, 4 minutes each, in a hot pan.':
    'Fríelos en dos tandas, 4 minutos cada una, en un sartén caliente.',
  'Sprinkle them with the lime juice and serve them on the rice with the salsa.':
    'Rocíalos con el jugo de limón y sírvelos sobre el arroz con la salsa.',
  'Browned butter without the butter.': 'Sabor a mantequilla dorada, sin la mantequilla.',
  'Boil the green beans for 5 minutes and drain them.': 'Cuece los ejotes 5 minutos y escúrrelos.',
  'Fry the salmon in half of the olive oil for 4 minutes on each side.':
    'Fríe el salmón en la mitad del aceite de oliva 4 minutos por lado.',
  'Toast the chopped almonds in the rest of the olive oil for 2 minutes and stir in the lemon juice and the parsley.':
    'Tuesta las almendras picadas en el resto del aceite de oliva 2 minutos y agrega el jugo de limón y el perejil.',
  'Lay the fish on the beans and pour the almonds over it.':
    'Pon el pescado sobre los ejotes y vierte las almendras encima.',
  'They hold together, and so does the bun.': 'No se deshacen, y el pan tampoco.',
  'Crush the drained beans and mix them with the oats, the grated onion, the paprika and the egg. Let it stand for 10 minutes.':
    'Machaca los frijoles escurridos y mézclalos con la avena, la cebolla rallada, la páprika y el huevo. Deja reposar 10 minutos.',
  'Shape four patties and fry them in the olive oil for 5 minutes on each side.':
    'Forma cuatro tortitas y fríelas en el aceite de oliva 5 minutos por lado.',
  'Toast the buns for 1 minute and fill them with the mustard, the lettuce, the tomato and the patties.':
    'Tuesta los panes 1 minuto y rellénalos con la mostaza, la lechuga, el jitomate y las tortitas.',
  'Four things in a blender, no sugar added.': 'Cuatro cosas en la licuadora, sin azúcar añadida.',
  'Soak the dates in warm water for 10 minutes and drain them.':
    'Remoja los dátiles en agua tibia 10 minutos y escúrrelos.',
  'Blend them with the almonds and the cocoa powder.': 'Muélelos con las almendras y el cacao.',
  'Roll twelve balls, turn them in the coconut and chill them for 30 minutes.':
    'Forma doce bolitas, pásalas por el coco y refrigéralas 30 minutos.',
  'Chips that fill you.': 'Botana que sí llena.',
  'Heat the oven to 200 °C and dry the drained chickpeas well.':
    'Calienta el horno a 200 °C y seca bien los garbanzos escurridos.',
  'Roast them for 20 minutes without anything.': 'Hornéalos 20 minutos sin nada.',
  'Toss them with the olive oil, the paprika and the salt and roast them for 10 to 15 minutes more.':
    'Mézclalos con el aceite de oliva, la páprika y la sal y hornéalos de 10 a 15 minutos más.',
  'Sweet, salty, done.': 'Dulce, salado y listo.',
  'Cut the apple into rings and take out the core.': 'Corta la manzana en aros y quítales el corazón.',
  'Spread them with the peanut butter and press in the pumpkin seeds.':
    'Úntalos con la crema de cacahuate y hunde encima las semillas de calabaza.',
  'Cool, creamy bites for before or after.': 'Bocados frescos y cremosos para antes o después.',
  'Peel long ribbons off the cucumber and pat them dry.':
    'Saca listones largos del pepino con un pelador y sécalos con papel.',
  'Stir the dill into the cream cheese, spread it on the ribbons and lay the salmon on top.':
    'Mezcla el eneldo con el queso crema, úntalo en los listones y pon el salmón encima.',
  'Roll them up and chill them for 10 minutes.': 'Enróllalos y refrigéralos 10 minutos.',
  'Smoother than hummus, and quicker.': 'Más terso que el hummus, y más rápido.',
  'Blend the drained beans with the olive oil, the lemon juice, the garlic and the rosemary for 1 minute.':
    'Licúa las alubias escurridas con el aceite de oliva, el jugo de limón, el ajo y el romero 1 minuto.',
  'Cut the carrots into sticks to dip.': 'Corta las zanahorias en bastones para acompañar.',
  'The fastest protein there is.': 'La proteína más rápida que hay.',
  'Boil the eggs for 7 minutes, cool them in cold water and peel them.':
    'Cuece los huevos 7 minutos, enfríalos en agua fría y pélalos.',
  'Halve them and dip them into the sesame seeds and the salt.':
    'Pártelos a la mitad y pásalos por el ajonjolí y la sal.',
  'Savoury, light, twenty-five grams of protein.': 'Salado, ligero, veinticinco gramos de proteína.',
  'Dice the tomato and put it on the cottage cheese.':
    'Corta el jitomate en cubos y ponlo sobre el queso cottage.',
  'Finish with the olive oil, the basil and the pepper.':
    'Termina con el aceite de oliva, la albahaca y la pimienta.',
  'A small piece is enough.': 'Con un pedacito basta.',
  'Melt the chocolate over hot water for 5 minutes.': 'Derrite el chocolate a baño María 5 minutos.',
  'Stir in the almonds, spread it on paper and scatter the cranberries and the salt over it.':
    'Agrega las almendras, extiéndelo sobre papel y espolvorea los arándanos secos y la sal.',
  'Chill it for 1 hour and break it into pieces.': 'Refrigéralo 1 hora y rómpelo en pedazos.',
  'The chips are peppers.': 'Los totopos son pimientos.',
  'Mash the avocados with the lime juice.': 'Machaca los aguacates con el jugo de limón.',
  'Fold in the diced tomato and onion and the cilantro.':
    'Incorpora el jitomate y la cebolla en cubos y el cilantro.',
  'Cut the bell pepper into boats and fill them.': 'Corta el pimiento en forma de barquitos y rellénalos.',
  'Bake on Sunday, eat until Thursday.': 'Hornea el domingo y come hasta el jueves.',
  'Heat the oven to 180 °C.': 'Calienta el horno a 180 °C.',
  'Blend the bananas, oats, protein powder, eggs, yogurt and baking powder until smooth.':
    'Licúa los plátanos, la avena, la proteína en polvo, los huevos, el yogur y el polvo para hornear hasta que quede terso.',
  'Fill eight muffin cups and bake them for 18 to 20 minutes.':
    'Llena ocho moldes de muffin y hornéalos de 18 a 20 minutos.',
  'Warm, green and hard to stop.': 'Calientito, verde y difícil de soltar.',
  'Boil the edamame for 5 minutes and drain them.': 'Cuece el edamame 5 minutos y escúrrelo.',
  'Toss them with the lime juice, the chili powder and the salt.':
    'Mézclalo con el jugo de limón, el chile en polvo y la sal.',
  'A little board for one.': 'Una tablita para una persona.',
  'Cut the cheddar into cubes and the celery into sticks.':
    'Corta el cheddar en cubos y el apio en bastones.',
  'Eat them with the walnuts.': 'Cómelos con las nueces.',
  'Sunshine with a fork.': 'Sol con tenedor.',
  'Peel the mango and the kiwis and cut them up with the pineapple.':
    'Pela el mango y los kiwis y pártelos junto con la piña.',
  'Toss the fruit with the lime juice and the torn mint and let it stand for 5 minutes.':
    'Mezcla la fruta con el jugo de limón y la menta troceada y déjala reposar 5 minutos.',
  'No bread, no dishes.': 'Sin pan y sin trastes.',
  'Spread the turkey with the mustard and lay half a slice of cheese on each.':
    'Unta el pavo con la mostaza y pon media rebanada de queso en cada una.',
  'Add strips of avocado and roll them up.': 'Agrega tiras de aguacate y enróllalas.',
  'A dip that takes two minutes.': 'Un dip que toma dos minutos.',
  'Stir the yogurt, the tahini, the lemon juice and the cumin together.':
    'Mezcla el yogur, el tahini, el jugo de limón y el comino.',
  'Cut the carrots into sticks and dip.': 'Corta las zanahorias en bastones y sopea.',
  'Better than any bag, and half the price.': 'Mejor que cualquier bolsa, y a mitad de precio.',
  'Toast the cashews, the almonds and the pumpkin seeds at 160 °C for 8 minutes.':
    'Tuesta las nueces de la India, las almendras y las semillas de calabaza a 160 °C 8 minutos.',
  'Let them cool and mix in the raisins and the coconut.':
    'Déjalas enfriar y mézclalas con las pasas y el coco.',
  'Thick, pink and waiting in the fridge.': 'Espesa, rosa y esperándote en el refrigerador.',
  'Shake the soy milk with the protein powder until no lumps are left.':
    'Agita la leche de soya con la proteína en polvo hasta que no queden grumos.',
  'Stir in the chia seeds, wait for 10 minutes and stir again.':
    'Agrega la chía, espera 10 minutos y revuelve otra vez.',
  'Chill it for 4 hours. Crush the raspberries over it and finish with the hemp seeds.':
    'Refrigérala 4 horas. Machaca las frambuesas encima y termina con las semillas de cáñamo.',
  'Almost forty grams of protein through a straw.': 'Casi cuarenta gramos de proteína con popote.',
  'Put the soy milk, the protein powder, the strawberries and the hemp seeds in a blender.':
    'Pon la leche de soya, la proteína en polvo, las fresas y las semillas de cáñamo en la licuadora.',
  'Smoky, crisp and on the table before the coffee.': 'Ahumado, crujiente y en la mesa antes que el café.',
  'Crumble the tempeh into the olive oil and fry it for 5 minutes, until its edges are brown.':
    'Desmorona el tempeh en el aceite de oliva y fríelo 5 minutos, hasta que se doren las orillas.',
  'Add the sliced mushrooms and the paprika and fry for 5 minutes more.':
    'Agrega los champiñones rebanados y la páprika y fríe 5 minutos más.',
  'Stir in the torn kale and the soy sauce for 2 minutes.':
    'Agrega el kale troceado y la salsa de soya 2 minutos.',
  'A breakfast to cut with a knife.': 'Un desayuno para cortar con cuchillo.',
  'Press the tofu dry, slice it and rub it with the paprika and the salt.':
    'Presiona el tofu para secarlo, rebánalo y úntalo con la páprika y la sal.',
  'Fry it in the olive oil for 4 minutes on each side.': 'Fríelo en el aceite de oliva 4 minutos por lado.',
  'Serve it with slices of avocado and tomato.': 'Sírvelo con rebanadas de aguacate y jitomate.',
  'Sticky skewers, cool cucumber.': 'Brochetas pegajosas, pepino fresco.',
  'Stir the peanut butter, the soy sauce, half of the lime juice and the crushed garlic together with 3 tablespoons of hot water.':
    'Mezcla la crema de cacahuate, la salsa de soya, la mitad del jugo de limón y el ajo machacado con 3 cucharadas de agua caliente.',
  'Cut the tempeh into strips, put them on skewers and brush them with half of the sauce.':
    'Corta el tempeh en tiras, ensártalas en brochetas y barnízalas con la mitad de la salsa.',
  'Grill them for 5 minutes on each side.': 'Ásalas 5 minutos por lado.',
  'Slice the cucumber into the rest of the lime juice and serve it with the skewers and the rest of the sauce.':
    'Rebana el pepino en el resto del jugo de limón y sírvelo con las brochetas y el resto de la salsa.',
  'The wok does the work.': 'El wok hace el trabajo.',
  'Slice the seitan and fry it in the sesame oil over high heat for 4 minutes.':
    'Rebana el seitán y fríelo en el aceite de ajonjolí a fuego alto 4 minutos.',
  'Add the broccoli, the chopped ginger and a splash of water, cover the wok and steam for 4 minutes.':
    'Agrega el brócoli, el jengibre picado y un chorrito de agua, tapa el wok y cocina al vapor 4 minutos.',
  'Stir in the soy sauce for 1 minute and scatter the sesame seeds over it.':
    'Agrega la salsa de soya 1 minuto y espolvorea el ajonjolí encima.',
  'Green, creamy and gentle.': 'Verde, cremoso y suave.',
  'Cube the tofu, brown it in half of the coconut oil for 7 minutes and take it out.':
    'Corta el tofu en cubos, dóralo en la mitad del aceite de coco 7 minutos y sácalo.',
  'Soften the chopped onion and the ginger in the rest of the coconut oil for 5 minutes and stir in the curry powder.':
    'Ablanda la cebolla picada y el jengibre en el resto del aceite de coco 5 minutos y agrega el curry en polvo.',
  'Wilt the spinach in it, pour in the coconut milk and blend half of it smooth.':
    'Ablanda ahí las espinacas, vierte la leche de coco y licúa la mitad hasta que quede tersa.',
  'Warm the tofu in the sauce for 3 minutes and season with the salt.':
    'Calienta el tofu en la salsa 3 minutos y sazona con la sal.',
  'Sunday’s sauce without the cow or the pasta.': 'La salsa del domingo, sin res ni pasta.',
  'Crumble the tempeh and fry it in two thirds of the olive oil for 6 minutes.':
    'Desmorona el tempeh y fríelo en dos tercios del aceite de oliva 6 minutos.',
  'Add the chopped garlic, the oregano, the salt and the tomatoes and simmer for 10 minutes.':
    'Agrega el ajo picado, el orégano, la sal y el jitomate y cocina a fuego lento 10 minutos.',
  'Peel the zucchini into ribbons, turn them in the rest of the olive oil for 2 minutes and serve the sauce on them.':
    'Saca listones de la calabacita con un pelador, saltéalos en el resto del aceite de oliva 2 minutos y sirve la salsa encima.',
  'Lunch that travels well.': 'Un almuerzo que viaja bien.',
  'Press the tofu dry, cube it and fry it in the olive oil for 9 minutes, until crisp all round.':
    'Presiona el tofu para secarlo, córtalo en cubos y fríelo en el aceite de oliva 9 minutos, hasta que quede crujiente por todos lados.',
  'Stir the tahini, the lemon juice and the salt with 2 tablespoons of water and pour it over both.':
    'Mezcla el tahini, el jugo de limón y la sal con 2 cucharadas de agua y viértelo sobre ambos.',
  'Crunch, sesame and nothing to heat but water.': 'Crujiente, con ajonjolí, y solo se calienta agua.',
  'Boil the edamame for 5 minutes and rinse them cold.':
    'Cuece el edamame 5 minutos y enjuágalo con agua fría.',
  'Shred the red cabbage and the cucumber and cube the tofu.':
    'Corta la col morada y el pepino en tiras finas y el tofu en cubos.',
  'Toss everything with the sesame oil, the rice vinegar and the soy sauce and scatter the sesame seeds over it.':
    'Mezcla todo con el aceite de ajonjolí, el vinagre de arroz y la salsa de soya y espolvorea el ajonjolí encima.',
  'For evenings that ask for a spoon.': 'Para noches que piden cuchara.',
  'Brown strips of seitan in half of the olive oil for 4 minutes and take them out.':
    'Dora tiras de seitán en la mitad del aceite de oliva 4 minutos y sácalas.',
  'Fry the chopped onion and the sliced mushrooms in the rest of the olive oil for 7 minutes with the thyme.':
    'Fríe la cebolla picada y los champiñones rebanados en el resto del aceite de oliva 7 minutos con el tomillo.',
  'Stir in the coconut milk and the mustard, put the seitan back and simmer for 4 minutes.':
    'Agrega la leche de coco y la mostaza, regresa el seitán y cocina a fuego lento 4 minutos.',
  'What popcorn would like to be.': 'Lo que las palomitas quisieran ser.',
  'Heat the oven to 200 °C. Cut the tempeh into small cubes.':
    'Calienta el horno a 200 °C. Corta el tempeh en cubos pequeños.',
  'Turn them in the olive oil, the soy sauce and the paprika.':
    'Pásalos por el aceite de oliva, la salsa de soya y la páprika.',
  'Roast them for 18 minutes and turn them once.': 'Hornéalos 18 minutos y voltéalos una vez.',
  'Two greens, one handful.': 'Dos verdes, un puñado.',
  'Toast the pumpkin seeds in a dry pan for 1 minute and toss both with the salt.':
    'Tuesta las semillas de calabaza en un sartén seco 1 minuto y mezcla todo con la sal.',
  'Creamy from the banana, with a crunch on top.': 'Cremosa por el plátano, crujiente por arriba.',
  'Mash one banana in a pot and add the rolled oats, oat milk and cinnamon.':
    'Machaca un plátano en una olla y agrega la avena, la leche de avena y la canela.',
  'Bring it to the boil and simmer for 6 minutes, stirring now and then.':
    'Lleva a hervor y cocina a fuego lento 6 minutos, revolviendo de vez en cuando.',
  'Slice the other banana over the bowls and scatter the sunflower seeds.':
    'Rebana el otro plátano sobre los tazones y espolvorea las semillas de girasol.',
  'Avocado toast that lasts until lunch.': 'Pan con aguacate que aguanta hasta la comida.',
  'Drain the canned chickpeas and mash them roughly with the avocado, the lemon juice and the paprika.':
    'Escurre los garbanzos de lata y machácalos toscamente con el aguacate, el jugo de limón y la páprika.',
  'Toast the rye bread and spread it thickly.': 'Tuesta el pan de centeno y úntalo generosamente.',
  'Lay the sliced tomato on top.': 'Pon el jitomate rebanado encima.',
  'Tomatoes and beans, to mop up with bread or not.': 'Jitomate y alubias, para sopear con pan o sin él.',
  'Fry the sliced garlic and the paprika in the olive oil for 1 minute.':
    'Fríe el ajo rebanado y la páprika en el aceite de oliva 1 minuto.',
  'Add the chopped tomato and the salt and cook for 5 minutes.':
    'Agrega el jitomate picado y la sal y cocina 5 minutos.',
  'Stir in the drained canned white beans and the spinach for 4 minutes, until all is hot.':
    'Agrega las alubias de lata escurridas y las espinacas 4 minutos, hasta que todo esté caliente.',
};
