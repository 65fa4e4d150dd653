import { readFileSync } from 'node:fs';

/** What may hurt, as everybody else knows it, and as `bears.txt` calls it. */
export const CALLED = {
  'Neck pain': 'neck',
  'Shoulder pain': 'shoulder',
  'Elbow pain': 'elbow',
  'Wrist pain': 'wrist',
  'Hand pain': 'hand',
  'Operated arm': 'one arm',
  'Chest strain': 'chest',
  'Upper back pain': 'upper back',
  'Lower back pain': 'lower back',
  'Abdominal strain': 'abdomen',
  'Hip pain': 'hip',
  'Groin strain': 'groin',
  'Hamstring strain': 'hamstring',
  'Thigh strain': 'thigh',
  'Knee pain': 'knee',
  'Calf strain': 'calf',
  'Ankle pain': 'ankle',
  'Foot pain': 'foot',
  Osteoporosis: 'bones',
  Pregnancy: 'pregnancy',
} as const;
export const INJURIES: readonly string[] = Object.keys(CALLED);

const GRADES = ['never', 'rarely', 'light'] as const;
type Grade = (typeof GRADES)[number];

/** Of each exercise, whom each grade holds for. */
let rated: ReadonlyMap<string, ReadonlyMap<Grade, readonly string[]>> | undefined;

const readRated = () =>
  new Map(
    readFileSync(new URL('bears.txt', import.meta.url), 'utf8')
      .split('\n')
      .map((line) => {
        const [name = '', ...told] = line.split(' | ');
        const grades = GRADES.flatMap((grade) => {
          const part = told.find((one) => one.startsWith(`${grade}: `));
          return part ? [[grade, part.slice(grade.length + 2).split(', ')] as const] : [];
        });
        return [name, new Map(grades)] as const;
      }),
  );

const isRated = (grade: Grade) => (injuries: readonly string[], exerciseName: string | null | undefined) => {
  rated ??= readRated();
  const sore = rated.get(exerciseName ?? '')?.get(grade);
  return injuries.some((one) => sore?.includes(CALLED[one as keyof typeof CALLED] ?? one));
};

/** Whether an exercise is nothing for somebody whom this hurts. */
export const isStraining = isRated('never');
/** Whether a careful coach has them do something else, if there is anything. */
export const isDoubtful = isRated('rarely');
const isLight = isRated('light');
/** Whether what hurts decides how heavy it is. */
export const isFelt: typeof isLight = (...asked) => isDoubtful(...asked) || isLight(...asked);
