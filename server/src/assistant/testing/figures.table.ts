type Told = readonly (readonly [sentence: string, says: string])[];

/** What people ask about their records, with what "ada" must be told. It is Tuesday, 10 March 2026. */
export const FIGURES: Told = [
  // Nobody's but their own.
  ['How many workouts did Anna do this week?', "can't help"],
  ['how far did tom run this month', "can't help"],
  ["What is Anna's squat PR?", "can't help"],
  ['how much did may lift this month', "can't help"],
  ["how's my arnold press?", "don't see that exercise"],

  // The days that were asked for.
  ['calories on Monday', '2,314 kcal'],
  ['what did I eat last Tuesday?', '2,032 kcal'],
  ['What did I eat on March 5th?', '2,450 kcal'],
  ['calories on Tuesday', '487 kcal and 17 g protein today'],
  ['How many workouts since Monday?', '1 workout since Monday'],
  ['how many workouts in February', '12 workouts in February'],
  ['How did I train in November?', 'no finished workout in November.'],
  ['how much did I weigh on Friday', '77.7 kg on Friday'],
  ['weight in february', 'no weigh-in in February'],
  ['Water yesterday?', 'No water is logged yesterday'],

  // What gets too little.
  ['What am I neglecting?', ': Abductors, Hamstrings, Calves & Shins.'],
  ['Which muscle did I train least?', ': Abductors, Hamstrings, Calves & Shins.'],
  ['how often did I train legs in February', 'in 4 workouts in February'],
];

export const SPANISH_FIGURES: Told = [
  ['¿Cuántas veces entrenó Ana?', 'no puedo'],
  ['cuanto ha corrido tomas este mes', 'no puedo'],
  ['cual es el record de Ana en sentadilla', 'no puedo'],
  ['cuanto levantó julio este mes', 'no puedo'],
  ['como va mi press arnold?', 'No veo ese ejercicio'],

  ['cuántas calorías comí el lunes', '2,314 kcal'],
  ['que comi el martes pasado', '2,032 kcal'],
  ['que comí el 5 de marzo', '2,450 kcal'],
  ['calorias del martes', '487 kcal'],
  ['cuantos entrenos desde el lunes', '1 entrenamiento desde el lunes'],
  ['cuántas veces entrené en febrero', '12 entrenamientos en febrero'],
  ['como entrene en noviembre', 'ningún entrenamiento terminado en noviembre.'],
  ['cuanto pesaba el viernes', '77.7 kg el viernes'],
  ['cuánto pesaba en febrero', 'ningún pesaje en febrero'],
  ['cuanta agua bebi ayer', 'No hay agua registrada ayer'],

  ['que estoy descuidando?', ': Abductores, Isquiotibiales'],
  ['cual es el musculo que menos entreno', ': Abductores, Isquiotibiales'],
  ['cuantas veces entrene pierna en febrero', 'en 4 entrenamientos en febrero'],
];
