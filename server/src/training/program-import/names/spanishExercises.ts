import { EXERCISES } from '@corvanta/shared/src/localization/spanish/exercises.table';
import { getCatalogue } from '../../exercises/catalogue.ts';
import { plain } from '@corvanta/shared/src/text/plain';
import { rememberAnswers } from './rememberAnswers.ts';

/** What trainers write for exercises that the app calls otherwise. */
const ALSO: Readonly<Record<string, string>> = {
  'press plano': 'Barbell Bench Press',
  'press militar sentado mancuernas': 'Seated Dumbbell Shoulder Press',
  'press banca barra': 'Barbell Bench Press',
  'press banca plano': 'Barbell Bench Press',
  'press banca inclinado': 'Incline Barbell Bench Press',
  'press inclinado': 'Incline Barbell Bench Press',
  inclinado: 'Incline Barbell Bench Press',
  'remo mano': 'Dumbbell Row',
  'jalon agarre supino': 'Reverse-Grip Lat Pulldown',
  'jalon trasnuca': 'Wide-Grip Lat Pulldown',
  'extension triceps por encima cabeza': 'Dumbbell Overhead Triceps Extension',
  'fondos entre bancos': 'Bench Dip',
  'press pecho suelo': 'Dumbbell Floor Press',
  caminadora: 'Treadmill Walking',
  'caminadora inclinacion': 'Treadmill Walking',
  'cinta inclinacion': 'Treadmill Walking',
  'cinta caminando': 'Treadmill Walking',
  'mini sentadilla': 'Bodyweight Squat',
  'equilibrio pierna': 'Single-Leg Stand',
  'flexiones cerradas': 'Diamond Push-Up',
  'subir puntillas': 'Bodyweight Calf Raise',
  'copa triceps': 'Dumbbell Overhead Triceps Extension',
  'camilla isquios': 'Lying Leg Curl',
  dorsalera: 'Lat Pulldown',
  rumano: 'Barbell Romanian Deadlift',
  'inclinado mancuernas': 'Incline Dumbbell Bench Press',
  militar: 'Barbell Overhead Press',
  muerto: 'Barbell Deadlift',
  'remo bajo': 'Seated Cable Row',
  'remo polea baja': 'Seated Cable Row',
  'remo bajo polea': 'Seated Cable Row',
  'remo gironda': 'Seated Cable Row',
  'remo australiano': 'Inverted Row',
  'remo en la barra baja': 'Inverted Row',
  'sentadilla isometrica pared': 'Wall Sit',
  laterales: 'Dumbbell Lateral Raise',
  'vuelos laterales': 'Dumbbell Lateral Raise',
  abductores: 'Hip Abduction Machine',
  'abductores maquina': 'Hip Abduction Machine',
  aductores: 'Hip Adduction Machine',
  'aductores maquina': 'Hip Adduction Machine',
  camilla: 'Lying Leg Curl',
  femorales: 'Lying Leg Curl',
  sillon: 'Leg Extension',
  cuadriceps: 'Leg Extension',
  'extension cuadriceps': 'Leg Extension',
  zancadas: 'Bodyweight Lunge',
  estocadas: 'Bodyweight Lunge',
  'zancadas caminando': 'Dumbbell Walking Lunge',
  gemelos: 'Standing Calf Raise',
  'gemelo pierna': 'Single-Leg Calf Raise',
  'jalon agarre neutro': 'Close-Grip Lat Pulldown',
  'jalon agarre estrecho': 'Close-Grip Lat Pulldown',
  'jalon pecho agarre estrecho': 'Close-Grip Lat Pulldown',
  'jalon pecho agarre neutro': 'Close-Grip Lat Pulldown',
  'remo punta': 'T-Bar Row',
  'remo cuello': 'Barbell Upright Row',
  'sentadilla libre': 'Barbell Squat',
  'prensa 45': 'Leg Press',
  'femoral pie': 'Standing Leg Curl',
  'isquios maquina': 'Lying Leg Curl',
  'patada trasera polea': 'Cable Glute Kickback',
  'zancadas estaticas': 'Bodyweight Split Squat',
  'pajaros maquina': 'Reverse Pec Deck',
  'contractora inversa': 'Reverse Pec Deck',
  'extension por encima cabeza': 'Dumbbell Overhead Triceps Extension',
  'elevacion piernas': 'Lying Leg Raise',
  'saltar comba': 'Jump Rope',
  soga: 'Jump Rope',
  'saltar soga': 'Jump Rope',
  negativas: 'Negative Pull-Up',
  'ext cuadriceps': 'Leg Extension',
  'tiron arrancada': 'Snatch Pull',
  'extension muneca': 'Reverse Wrist Curl',
  'extension muneca mancuerna': 'Reverse Wrist Curl',
  'cinta inclinada': 'Treadmill Walking',
  'lanzamiento balon pared': 'Wall Ball',
  'maquina pecho': 'Machine Chest Press',
  'maquina hombro': 'Machine Shoulder Press',
  'bascula pelvica': 'Pelvic Tilt',
  'bascula pelvis': 'Pelvic Tilt',
  'toques hombro': 'Plank Shoulder Tap',
  'caminata rapida': 'Walking',
  'estiramiento piramidal': 'Figure-Four Stretch',
  'rotaciones cadera': 'Hip Circles',
  'caminar lado goma': 'Banded Side Step',
  'pantorrillas pie': 'Standing Calf Raise',
  'estocada inversa': 'Bodyweight Reverse Lunge',
  'estocada atras': 'Bodyweight Reverse Lunge',
  'estocadas hacia atras': 'Bodyweight Reverse Lunge',
  'subidas banco': 'Bodyweight Step-Up',
  'subidas escalon': 'Bodyweight Step-Up',
  'remo inclinado': 'Barbell Row',
  'remo inclinado mancuernas': 'Two-Arm Dumbbell Row',
  'balanceo kettlebell': 'Kettlebell Swing',
  'balanceo pesa rusa': 'Kettlebell Swing',
  'caminata lateral banda': 'Banded Side Step',
  'pasos laterales goma': 'Banded Side Step',
  'aperturas maquina': 'Pec Deck',
  contractora: 'Pec Deck',
  'zancada bulgara': 'Bulgarian Split Squat',
  'estocada bulgara': 'Bulgarian Split Squat',
  'prensa horizontal': 'Leg Press',
  contractor: 'Pec Deck',
  cristos: 'Dumbbell Fly',
  'vuelos posteriores': 'Dumbbell Reverse Fly',
  copa: 'Dumbbell Overhead Triceps Extension',
  trotadora: 'Treadmill Running',
  'sillon cuadriceps': 'Leg Extension',
  'dominadas goma': 'Band-Assisted Pull-Up',
  'sentadilla press': 'Dumbbell Thruster',
  'plancha rodillas apoyadas': 'Knee Plank',
  'plancha lateral rodillas apoyadas': 'Kneeling Side Plank',
  'subir talones': 'Bodyweight Calf Raise',
  'levantar talones': 'Bodyweight Calf Raise',
  'elevar talones': 'Bodyweight Calf Raise',
  'levantar pierna lado': 'Standing Hip Abduction',
  'levantar pierna hacia lado': 'Standing Hip Abduction',
  'equilibrio un pie': 'Single-Leg Stand',
  'flexiones brazos contra pared': 'Wall Push-Up',
  'fondos silla': 'Bench Dip',
  'curl femoral maquina': 'Lying Leg Curl',
  'remo mancuerna mano': 'Dumbbell Row',
  'remo mano mancuerna': 'Dumbbell Row',
  'gemelos pie': 'Standing Calf Raise',
  'gemelos sentado': 'Seated Calf Raise',
  pantorrilla: 'Standing Calf Raise',
  bulgaras: 'Bulgarian Split Squat',
  'triceps polea': 'Triceps Pushdown',
  'triceps cuerda': 'Rope Triceps Pushdown',
  'empuje cadera': 'Barbell Hip Thrust',
  'biceps barra': 'Barbell Curl',
  'biceps mancuernas': 'Dumbbell Biceps Curl',
  'buenos dias': 'Good Morning',
  bici: 'Stationary Bike',
  'salida bici': 'Cycling',
  'salida bicicleta': 'Cycling',
  cinta: 'Treadmill Running',
  trotar: 'Running',
  trote: 'Running',
  carrera: 'Running',
  saltos: 'Jumping Jack',
  comba: 'Jump Rope',
  banca: 'Barbell Bench Press',
  corriendo: 'Running',
  remando: 'Rowing Machine',
  pedaleando: 'Stationary Bike',
  'aperturas polea': 'Cable Crossover',
  'prensa inclinada': 'Leg Press',
  aduccion: 'Hip Adduction Machine',
  'curl barra z': 'EZ Bar Curl',
  'extension triceps cabeza': 'Dumbbell Overhead Triceps Extension',
  'extension triceps sobre cabeza': 'Dumbbell Overhead Triceps Extension',
  'triceps tras nuca': 'Dumbbell Overhead Triceps Extension',
  'crunch polea': 'Cable Crunch',
  hiperextension: 'Back Extension',
  lumbares: 'Back Extension',
  'paseo granjero': "Farmer's Carry",
  'press militar mancuernas': 'Dumbbell Shoulder Press',
  arrancada: 'Barbell Snatch',
  cargada: 'Barbell Power Clean',
  'dos tiempos': 'Barbell Clean and Jerk',
  'cargada dos tiempos': 'Barbell Clean and Jerk',
  'sentadilla isometrica': 'Wall Sit',
  'tiron cara': 'Face Pull',
  'jalon cara': 'Face Pull',
  'bici estatica': 'Stationary Bike',
  'bici de spinning': 'Stationary Bike',
  'bicicleta estatica': 'Stationary Bike',
  remoergometro: 'Rowing Machine',
  remadora: 'Rowing Machine',
  caminata: 'Walking',
  crol: 'Swimming',
  braza: 'Swimming',
  'salto comba': 'Jump Rope',
  'saltando comba': 'Jump Rope',
  'zancada inversa': 'Bodyweight Reverse Lunge',
  'sentadilla sin peso': 'Bodyweight Squat',
  'flexion rodillas apoyadas': 'Knee Push-Up',
  'triceps polea cuerda': 'Rope Triceps Pushdown',
  'femoral tumbado': 'Lying Leg Curl',
  'femoral sentado': 'Seated Leg Curl',
  'gemelo prensa': 'Leg Press Calf Raise',
  'elevaciones posteriores': 'Dumbbell Reverse Fly',
  abduccion: 'Hip Abduction Machine',
  'crunch abdominal': 'Crunch',
  cuerda: 'Jump Rope',
  'swing kettlebell': 'Kettlebell Swing',
  'press pierna': 'Leg Press',
  rodaje: 'Running',
  'caminata cinta': 'Treadmill Walking',
  'caminata cinta inclinada': 'Treadmill Walking',
  'caminar cinta inclinada': 'Treadmill Walking',
  'carrera continua': 'Running',
  'press plano mancuernas': 'Dumbbell Bench Press',
  'flexiones brazos': 'Push-Up',
  'jalon tras nuca': 'Wide-Grip Lat Pulldown',
  'jalon triceps': 'Triceps Pushdown',
  'encogimientos hombros': 'Dumbbell Shrug',
  'crunch inverso': 'Reverse Crunch',
  'bicicleta abdominal': 'Bicycle Crunch',
  'bicho muerto': 'Dead Bug',
  'perro pajaro': 'Bird Dog',
  'pajaro perro': 'Bird Dog',
  'zancadas alternas': 'Bodyweight Lunge',
  'saltos tijera': 'Jumping Jack',
  'press empuje': 'Barbell Push Press',
  'remo ergometro': 'Rowing Machine',
  'gato camello': 'Cat-Cow',
  paseo: 'Walking',
  'sentadilla peso corporal': 'Bodyweight Squat',
  'paseo carrito': 'Walking',
  'remo goma': 'Resistance Band Row',
  'remo banda elastica': 'Resistance Band Row',
  'marcha sitio': 'Marching in Place',
  'levantarse sentarse silla': 'Chair Squat',
  'ponerse puntillas': 'Bodyweight Calf Raise',
  'estiramiento gemelo': 'Wall Calf Stretch',
  'estiramiento gluteo': 'Figure-Four Stretch',
  'estiramiento piriforme': 'Figure-Four Stretch',
  'estiramiento psoas': 'Kneeling Hip Flexor Stretch',
  'estiramiento aductores': 'Butterfly Stretch',
  'estiramiento pectoral': 'Doorway Chest Stretch',
  'estiramiento isquios': 'Standing Hamstring Stretch',
  'estiramiento isquios toalla': 'Lying Hamstring Stretch',
  'estiramiento trapecio': 'Side Neck Stretch',
  'rodillas pecho tumbado': 'Knee-to-Chest Stretch',
  'postura mariposa': 'Butterfly Stretch',
  'respiracion diafragmatica': 'Belly Breathing',
  andar: 'Walking',
  paloma: 'Pigeon Pose',
  'levantarte sentarte': 'Chair Squat',
  'basculacion pelvis': 'Pelvic Tilt',
  'cuadrupedia brazo pierna contraria': 'Bird Dog',
  'plancha apoyando rodillas': 'Knee Plank',
  'flexiones apoyando rodillas': 'Knee Push-Up',
  'sentarse levantarse': 'Chair Squat',
  'sentarse levantarse silla': 'Chair Squat',
  'subir bajar escalon': 'Bodyweight Step-Up',
  'marcha sentado': 'Marching in Place',
  'angeles pared': 'Wall Slide',
  hombro: 'Dumbbell Shoulder Press',
  'press pie mancuernas': 'Dumbbell Shoulder Press',
  'patada gluteo cuadrupedia': 'Donkey Kick',
  'patada gluteo goma': 'Mini-Band Kickback',
  'pull over polea': 'Straight-Arm Pulldown',
  'pullover polea': 'Straight-Arm Pulldown',
  martillo: 'Dumbbell Hammer Curl',
  'abduccion tumbada': 'Side-Lying Leg Raise',
  'abdominales cortos': 'Crunch',
  abdominales: 'Sit-Up',
  'subir bajar talones': 'Bodyweight Calf Raise',
  'equilibrio pata coja': 'Single-Leg Stand',
  'pata coja': 'Single-Leg Stand',
};

/** The same word elsewhere. */
const SYNONYMS: Readonly<Record<string, string>> = {
  tumbado: 'acostado',
  tumbada: 'acostado',
  acostada: 'acostado',
  sentada: 'sentado',
  parado: 'pie',
  parada: 'pie',
  trasera: 'barra',
  lastrada: 'lastre',
  lastrado: 'lastre',
  pesa: 'mancuerna',
};

const FILLERS = new Set([
  'a',
  'al',
  'con',
  'contra',
  'de',
  'del',
  'el',
  'en',
  'la',
  'las',
  'los',
  'para',
  'y',
  'te',
  'se',
  'un',
  'una',
]);

/** "Levantarte", "levántate" and "te levantas" are told as "levantarse". */
const VERB =
  /^(sent|sient|levant|sub|baj|pon|colg|cuelg|camin|march)(?:[aei]r|as?|es?|an|en|[aei]d|ando|iendo|go|gas?)?(?:te|se|me|nos|os)?$/;
const STEMS: Readonly<Record<string, string>> = { sient: 'sent', cuelg: 'colg' };

/** "Elevaciones de talones" and "elevación de talón" are one. */
const toWords = (name: string): string[] =>
  (plain(name).match(/[a-z\d]+/g) ?? [])
    .filter((word) => !FILLERS.has(word))
    .map((word) => {
      const [, stem = word] = VERB.exec(word) ?? [];
      return STEMS[stem] ?? stem;
    })
    .map((word) => SYNONYMS[word.replace(/s$/, '')] ?? word)
    .map((word) => word.replace(/(?<=[a-z]{3})(?:es?|s)$|(?<=[a-z]{2})s$/, ''));

const SPANISH_SIGN = /[áéíóúñ]|\s(?:de|con|en|del|al|para|por)\s/i;

interface Names {
  /** By their first word. Those that are used most come first. */
  known: ReadonlyMap<string | undefined, (readonly [words: readonly string[], english: string])[]>;
  exact: ReadonlyMap<string, string>;
  /** Other countries' words: "zancadas" for "desplantes". */
  elsewhere: ReadonlyMap<string, string>;
  onlySpanish: ReadonlySet<string>;
}

let names: Names | undefined;

/** The catalogue's name of what a Spanish plan calls "prensa" or "remo con barra". Undefined for any other word. */
export const toEnglishExercise = rememberAnswers((written: string): string | undefined => {
  const { known, exact, elsewhere, onlySpanish } = (names ??= readNames());
  const words = toWords(written);
  const isSpanish = SPANISH_SIGN.test(written) || words.some((word) => onlySpanish.has(word));
  // "Estiramientos" are none in particular, and "en medio" isn't half a burpee.
  if (
    words.length === 0 ||
    !isSpanish ||
    /^(?:estiramiento|medi[oa]|circulo|elevacion|rotacion|postura)$/.test(words.join(' '))
  )
    return undefined;
  const find = (wanted: readonly string[]) =>
    exact.get(wanted.join(' ')) ??
    known
      .get(wanted[0])
      ?.find(
        ([said]) => said.length <= 2 * wanted.length && wanted.every((word) => said.includes(word)),
      )?.[1];
  return find(words) ?? find(words.map((word) => elsewhere.get(word) ?? word));
});

function readNames(): Names {
  const table = Object.entries(EXERCISES);
  const catalogue = new Set([...getCatalogue().values()].map(({ exerciseName }) => exerciseName));
  const known = table.flatMap(([key, name]) => {
    const english = key.replace(/ \(exercise\)$/, '');
    return catalogue.has(english) ? [[toWords(name), english] as const] : [];
  });
  const also = Object.entries(ALSO).map(([name, english]) => [toWords(name), english] as const);
  const english = new Set(known.flatMap(([, name]) => toWords(name)));
  const elsewhere = table.flatMap(([key, others]) =>
    key.endsWith(' (elsewhere)')
      ? toWords(others).map((other) => [other, toWords(key)[0] ?? ''] as const)
      : [],
  );
  const spanish = [...known, ...also].flatMap(([words]) => words);
  return {
    known: Map.groupBy(known, ([[first]]) => first),
    exact: new Map([...known.toReversed(), ...also].map(([words, name]) => [words.join(' '), name])),
    elsewhere: new Map(elsewhere),
    onlySpanish: new Set(
      [...spanish, ...elsewhere.map(([word]) => word)].filter((word) => !english.has(word)),
    ),
  };
}
