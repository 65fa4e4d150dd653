import { toggle } from '@corvanta/shared/src/training/find-program/findProgramFlow';
import {
  EXPERIENCE_OPTIONS,
  FITNESS_GOAL_OPTIONS,
  GENDER_OPTIONS,
} from '@corvanta/shared/src/training/find-program/findProgramOptions.table';
import { BirthDateWheels } from '#/components/pickers/BirthDateWheels';
import { OptionTiles } from './OptionTiles';
import { RadioRows } from './RadioRows';
import type { SetupQuestionProps } from './SetupQuestion';

/** The answers about the person that their profile lacks. */
export function ProfileQuestion({ question, label, answers, onChange }: SetupQuestionProps) {
  switch (question) {
    case 'gender':
      return (
        <RadioRows
          label={label}
          options={GENDER_OPTIONS}
          value={answers.gender}
          onChange={(gender) => onChange({ gender })}
        />
      );
    case 'experience':
      return (
        <RadioRows
          label={label}
          options={EXPERIENCE_OPTIONS}
          value={answers.experienceLevel}
          onChange={(experienceLevel) => onChange({ experienceLevel })}
        />
      );
    case 'goals':
      return (
        <OptionTiles
          label={label}
          options={FITNESS_GOAL_OPTIONS}
          selected={answers.fitnessGoals}
          onPress={(goal) => onChange({ fitnessGoals: toggle(answers.fitnessGoals, goal) })}
        />
      );
    case 'birthDate':
      return <BirthDateWheels value={answers} onChange={onChange} />;
    case 'where':
    case 'focus':
    case 'around':
      return null;
  }
}
