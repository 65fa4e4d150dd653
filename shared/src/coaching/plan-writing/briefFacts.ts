import { ageOn } from '../../account/birthDate.ts';
import { inEnglish } from '../../localization/phrase.ts';
import { formatHeight } from '../../training/measurements/formatHeight.ts';
import type { MeasurementSystem } from '../../units/MeasurementSystem.ts';
import { parseYmd } from '../../utils/localDay.ts';
import type { BriefFact } from './briefTemplate.ts';
import { summarizeClientBreakdown } from '../client/clientBreakdown.ts';
import { DEFAULT_TRAINING_DAYS } from '../goals/clientGoalLines.ts';
import { signupInjuryLabels } from '../client/clientInjuries.ts';
import type { ClientProfile } from '../client/ClientProfile.ts';
import type { ClientTargets } from '../client/ClientTargets.ts';
import { isIntakeStepAnswered } from '../intake/coachIntake.ts';
import { INTAKE_NONE } from '../intake/coachIntakeOptions.table.ts';
import { formatCoachBodyWeight } from '../client/formatCoachBodyWeight.ts';
import { joinNames } from '../../text/joinNames.ts';

/** The assistant reads English. These say of somebody what they have said of themselves. */
const LEVELS: Words = {
  Beginner: 'new to training',
  Intermediate: 'an intermediate lifter',
  Advanced: 'an advanced lifter',
};
const EQUIPMENT: Words = {
  dumbbells: 'dumbbells',
  barbell: 'a barbell and plates',
  kettlebell: 'a kettlebell',
  bands: 'resistance bands',
  bench: 'a bench',
  rack: 'a rack',
  pullUpBar: 'a pull-up bar',
  cardioMachine: 'a cardio machine',
  [INTAKE_NONE]: 'no equipment',
};
const SLEEP: Words = {
  under5: 'less than 5 hours',
  '5to6': '5 to 6 hours',
  '6to7': '6 to 7 hours',
  '7to8': '7 to 8 hours',
  over8: 'more than 8 hours',
};
const SLEEP_PATTERNS: Words = {
  steady: 'the same every night',
  weekends: 'later at weekends',
  shifts: 'around their shifts',
  broken: 'and often wake up',
};
const STRESS = ['calm', 'a little busy', 'busy now and then', 'busy most days', 'very full'];
const TRAVEL: Words = {
  never: 'hardly ever',
  monthly: 'about once a month',
  fortnightly: 'every second week',
  weekly: 'nearly every week',
};
const ATTEMPTS: Words = {
  alone: 'training on their own',
  app: 'another app',
  trainer: 'a personal trainer',
  classes: 'classes',
  diet: 'a strict diet',
};
const STRUGGLES: Words = {
  time: 'too little time',
  motivation: 'lost interest',
  injury: 'an injury',
  results: 'no results',
  plan: 'no plan',
  food: 'eating well was hard',
  travel: 'too much travel',
};
const SUCCESS: Words = {
  stronger: 'lift more',
  leaner: 'fit better into their clothes',
  energy: 'have more energy',
  pain: 'have less pain',
  habit: 'train without thinking about it',
  event: 'be ready for a day that matters',
};

type Words = Readonly<Record<string, string>>;

const wordsOf = (words: Words, chosen: readonly string[] | null | undefined) =>
  (chosen ?? []).flatMap((value) => words[value] ?? []);
const ANSWERED = { isAnswered: true };
const capitalized = (word: string) => word.slice(0, 1).toUpperCase() + word.slice(1);

interface Known {
  name: string;
  profile: ClientProfile;
  targets: ClientTargets | undefined;
  weightKg: number | null | undefined;
  /** Today where the client is. */
  day: string;
  weeks: number;
  minutes: number;
  system: MeasurementSystem;
}

/** All that a brief can say of a client. */
export function toBriefFacts({
  name,
  profile,
  targets,
  weightKg,
  day,
  weeks,
  minutes,
  system,
}: Known): BriefFact[] {
  const { progress, birthDate } = profile;
  const answers = progress.intake ?? {};
  const age = ageOn(birthDate?.slice(0, 10), parseYmd(day));
  const { lists } = summarizeClientBreakdown(progress, system, inEnglish);
  const listOf = (key: (typeof lists)[number]['key']) => lists.find((list) => list.key === key)?.items ?? [];
  const lower = (items: readonly string[]) => items.map((item) => item.toLowerCase());
  const days = answers.trainingDaysPerWeek ?? DEFAULT_TRAINING_DAYS;
  const attempts = wordsOf(ATTEMPTS, answers.pastAttempts);
  const triedNothing = answers.pastAttempts?.includes(INTAKE_NONE) ?? false;
  const knowsDays = isIntakeStepAnswered('trainingSchedule', answers);
  const nothingHurts = answers.injuryAreas?.includes(INTAKE_NONE) ?? false;
  const weightGoalKg = targets?.weightGoalKg;
  return [
    { id: 'name', label: 'Name', value: name },
    { id: 'weeks', label: 'Weeks', value: weeks === 1 ? '1 week' : `${weeks} weeks` },
    {
      id: 'trainingDays',
      label: 'Training days',
      value: `${days} training ${days === 1 ? 'day' : 'days'} a week`,
      isAnswered: isIntakeStepAnswered('trainingDays', answers),
    },
    { id: 'minutes', label: 'Minutes', value: `${minutes} minutes` },
    { id: 'age', label: 'Age', value: age ? `${age} years old` : '' },
    { id: 'experience', label: 'Experience', value: LEVELS[progress.experienceLevel ?? ''] ?? '' },
    { id: 'goals', label: 'Goals', value: lower(progress.fitnessGoals ?? []).join(', ') },
    {
      id: 'height',
      label: 'Height',
      value: progress.heightCm ? formatHeight(progress.heightCm, system) : '',
    },
    { id: 'weight', label: 'Weight', value: weightKg ? formatCoachBodyWeight(weightKg, system) : '' },
    {
      id: 'weightGoal',
      label: 'Goal weight',
      value: weightGoalKg ? formatCoachBodyWeight(weightGoalKg, system) : '',
    },
    {
      id: 'scheduleNote',
      label: 'Schedule',
      value: answers.scheduleFlexible ? 'changes from week to week' : '',
      isAnswered: knowsDays,
    },
    {
      id: 'preferredDays',
      label: 'Days that suit them',
      value: joinNames((answers.preferredDays ?? []).map(capitalized)),
      isAnswered: knowsDays,
    },
    { id: 'equipment', label: 'Equipment', value: joinNames(wordsOf(EQUIPMENT, answers.homeEquipment)) },
    {
      id: 'injuryAreas',
      label: 'What hurts',
      value: joinNames(lower(signupInjuryLabels(answers))),
      ...(nothingHurts && ANSWERED),
    },
    {
      id: 'trackedInjuries',
      label: 'Injuries',
      value: lower(progress.injuries ?? []).join(', '),
      ...(nothingHurts && ANSWERED),
    },
    {
      id: 'injuryNote',
      label: 'Injury note',
      value: answers.injuryNote?.trim() ?? '',
      ...(nothingHurts && ANSWERED),
    },
    { id: 'sleepHours', label: 'Sleep', value: SLEEP[answers.sleepHours ?? ''] ?? '' },
    { id: 'sleepPattern', label: 'Sleep pattern', value: SLEEP_PATTERNS[answers.sleepPattern ?? ''] ?? '' },
    { id: 'stress', label: 'Stress', value: STRESS[answers.stressLevel ?? -1] ?? '' },
    { id: 'travel', label: 'Travel', value: TRAVEL[answers.travelFrequency ?? ''] ?? '' },
    {
      id: 'pastAttempts',
      label: 'Tried before',
      value: triedNothing ? 'nothing' : joinNames(attempts),
      sentence: triedNothing ? 'They have tried nothing before.' : 'They have tried {{pastAttempts}} before.',
    },
    {
      id: 'pastStruggles',
      label: 'Got in the way',
      value: wordsOf(STRUGGLES, answers.pastStruggles).join(', '),
      // Nobody asks it of them.
      ...(triedNothing && ANSWERED),
    },
    { id: 'success', label: 'Success', value: joinNames(wordsOf(SUCCESS, answers.successMarkers)) },
    { id: 'successNote', label: 'Their words', value: answers.successNote?.trim() ?? '' },
    { id: 'diet', label: 'Diet', value: lower(listOf('diet')).join(', ') },
    { id: 'allergens', label: 'Allergens', value: lower(listOf('allergens')).join(', ') },
    { id: 'avoidFoods', label: 'Foods to avoid', value: lower(listOf('avoidFoods')).join(', ') },
  ];
}
