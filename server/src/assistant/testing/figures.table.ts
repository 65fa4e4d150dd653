/**
 * What people ask about their records, in English and in Spanish, with what the answer must say of those of "ada". It
 * is a Tuesday, 10 March 2026.
 */
export const FIGURES: readonly (readonly [sentence: string, says: string, spanish: string, says: string])[] =
  [
    // Nobody's but their own.
    ['How many workouts did Anna do this week?', "can't help", '¿Cuántas veces entrenó Ana?', 'no puedo'],
    ['how far did tom run this month', "can't help", 'cuanto ha corrido tomas este mes', 'no puedo'],
    ["What is Anna's squat PR?", "can't help", 'cual es el record de Ana en sentadilla', 'no puedo'],
    ['how much did may lift this month', "can't help", 'cuanto levantó julio este mes', 'no puedo'],
    ["how's my arnold press?", "don't see that exercise", 'como va mi press arnold?', 'No veo ese ejercicio'],

    // The days that were asked for.
    ['calories on Monday', '2,314 kcal', 'cuántas calorías comí el lunes', '2,314 kcal'],
    ['what did I eat last Tuesday?', '2,032 kcal', 'que comi el martes pasado', '2,032 kcal'],
    ['What did I eat on March 5th?', '2,450 kcal', 'que comí el 5 de marzo', '2,450 kcal'],
    ['calories on Tuesday', '487 kcal and 17 g protein today', 'calorias del martes', '487 kcal'],
    [
      'How many workouts since Monday?',
      '1 workout since',
      'cuantos entrenos desde el lunes',
      'desde el lunes',
    ],
    ['how many workouts in February', '12 workouts in', 'cuántas veces entrené en febrero', '12 entrenam'],
    [
      'How did I train in November?',
      'no finished workout in November',
      'como entrene en noviembre',
      'en nov',
    ],
    ['how much did I weigh on Friday', '77.7 kg on Friday', 'cuanto pesaba el viernes', '77.7 kg el viernes'],
    ['weight in february', 'no weigh-in in February', 'cuánto pesaba en febrero', 'ningún pesaje en febrero'],
    [
      'Water yesterday?',
      'No water is logged yesterday',
      'cuanta agua bebi ayer',
      'No hay agua registrada ayer',
    ],
  ];
