import { useRootRouteParams } from '#/shell/navigation/useRootRouteParams';
import { useOpenProgram } from './useOpenProgram';
import { WeekProgression } from './progression/WeekProgression';

/** Lays one day of the program side by side for all weeks. */
export function CompareProgramWeeksScreen() {
  const { editor, dayNumber } = useRootRouteParams<'CompareProgramWeeks'>();
  const store = useOpenProgram(editor);
  return store && <WeekProgression {...{ store, editor, dayNumber }} />;
}
