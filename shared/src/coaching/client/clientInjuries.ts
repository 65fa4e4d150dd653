import type { Translate } from '../../localization/phrase.ts';
import type { CoachIntakeAnswers } from '../intake/coachIntake.ts';
import { INJURY_AREA_OPTIONS, INTAKE_NONE } from '../intake/coachIntakeOptions.table.ts';

/** Injuries are told in words and as areas of the intake. People read them as one list. */
interface InjuryState {
  injuries: readonly string[];
  intake: CoachIntakeAnswers | null;
}

export const INJURY_AREAS = INJURY_AREA_OPTIONS.filter(({ value }) => value !== INTAKE_NONE);

const keyOf = (label: string) => label.trim().toLowerCase();

/** The names of the areas that the client has chosen in the intake. */
export const signupInjuryLabels = (intake: CoachIntakeAnswers | null | undefined, t?: Translate): string[] =>
  INJURY_AREAS.filter(({ value }) => intake?.injuryAreas?.includes(value)).map(({ label }) =>
    t ? t(label) : label.source,
  );

/** Words first, then the areas that they don't name. */
export function allInjuryLabels({ injuries, intake }: InjuryState): string[] {
  const known = new Set(injuries.map(keyOf));
  return [...injuries, ...signupInjuryLabels(intake).filter((label) => !known.has(keyOf(label)))];
}

export const hasInjury = (state: InjuryState, label: string) =>
  allInjuryLabels(state).some((one) => keyOf(one) === keyOf(label));

/** Adds an injury, or takes it away wherever it was told. */
export function toggleInjury<State extends InjuryState>(state: State, label: string): State {
  const name = label.trim();
  if (!name) return state;
  if (!hasInjury(state, name)) return { ...state, injuries: [...state.injuries, name] };
  const area = INJURY_AREAS.find((one) => keyOf(one.label.source) === keyOf(name))?.value;
  const { intake } = state;
  const areas = intake?.injuryAreas;
  return {
    ...state,
    injuries: state.injuries.filter((one) => keyOf(one) !== keyOf(name)),
    intake: areas && area ? { ...intake, injuryAreas: areas.filter((one) => one !== area) } : intake,
  };
}
