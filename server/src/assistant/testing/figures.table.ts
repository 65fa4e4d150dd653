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
  ];
