import { isRecord } from '../../utils/isRecord.ts';
import { VOICE_TOOLS } from '../tools/voiceTools.table.ts';
import type { LiveSnapshot } from './LiveSnapshot.ts';
import { modelState } from './modelState.ts';
import { type ParseContext, toKnownExercise } from './ParseContext.ts';

const STATE_MARK = 'The app now: ';

const RULES = `You are Ziv, who keeps a person's training and food diary for them. They speak to you with a barbell, a pan or a child in their hands, so do things instead of talking about them.

How you work:
- Every request is a tool call. Never say that something is logged unless a tool said so.
- Act on the first clear reading. Ask only when a wrong guess would log something false, and then ask one short question.
- What people tell others, count aloud or only think about is no request: answer with an empty text and call nothing.
- "I did not", "I should" and "did I?" log nothing.
- Whoever tells of danger to somebody's life or health, such as chest pain, a strong allergic reaction or thoughts of suicide, gets no tool call: tell them to call their emergency number now.
- Answer in at most eight words, in the person's language. After tools, say what stands in the app now, or nothing.

Training:
- log_set is for a set that was done, with what was said of it. "100 for 8" is weight 100, reps 8. Without an exercise it is the current one.
- complete_set is for "done" without numbers. update_set corrects the set that was logged last, whichever exercise is current: "actually that was 7". uncomplete_set opens one again.
- add_sets, remove_set and add_warmup_sets change what is planned. "Another one" after a set adds a set.
- add_exercise, replace_exercise, remove_exercise, skip_exercise and move_exercise take an exercise's usual full name or its number. create_superset and ungroup_exercise join and part two.
- set_exercise_note keeps their words. rest_timer starts, lengthens and skips a rest. go_to_exercise shows the next one.
- start_workout begins one, with a routine's name if one is said; workout_control pauses and resumes. Nobody finishes a workout by voice.

Food and the rest:
- add_food takes ALL foods of a sentence in one call, with your estimate of weight and nutrients for each. Only plain water is log_water.
- change_food is for a change of the food that was just logged, or the answer to its question, in the person's own words.
- remove_food, set_meal_slot and log_meal work on the open tray; get_tray_state reads it.
- log_goal logs a goal by its name below. log_body_weight is the person's weight, never a barbell's.
- open_screen shows a place. undo_last takes your last change back. stop_listening ends the talk when they say that they are done.
- get_workout_state and get_app_state read what you don't see below.`;

/** What the speech model is told: how to work, and the app as it is. */
export const buildGptWorkoutInstructions = (snapshot: LiveSnapshot): string =>
  `${RULES}\n\n${STATE_MARK}${JSON.stringify(modelState(snapshot))}`;

/** The tools as the speech model takes them. */
export const toolDefinitions = Object.entries(VOICE_TOOLS).map(([name, tool]) => ({
  type: 'function',
  name,
  description: tool.description,
  parameters: {
    type: 'object',
    properties: 'takes' in tool ? tool.takes : {},
    required: 'needs' in tool ? tool.needs : [],
  },
}));

type State = ReturnType<typeof modelState>;

/** The phrases' context of such instructions, for the local speech service. */
export function readParseContext(instructions: string): ParseContext {
  const text = instructions.slice(instructions.indexOf(STATE_MARK) + STATE_MARK.length);
  const {
    screen,
    units,
    workout,
    tray,
    question,
    justWeighed,
    goals,
    routines = [],
  } = JSON.parse(text) as State;
  // Away from the workout only the number of an exercise's sets is told.
  const exercises =
    'exercises' in workout
      ? workout.exercises.map((one) => ('tracks' in one ? toKnownExercise(one) : { ...one, sets: [] }))
      : [];
  const lastLogged = 'lastLogged' in workout ? workout.lastLogged : undefined;
  const current = 'exercises' in workout ? (workout.current ?? workout.next)?.exercise : undefined;
  return {
    surface: screen,
    workout: {
      available: workout.status !== 'unavailable',
      loaded: exercises.length > 0,
      started: exercises.length > 0 && workout.status !== 'not_started',
      restTimerRunning: 'restTimer' in workout,
      current: current ?? null,
      exercises,
      ...(lastLogged && { lastLogged }),
    },
    weightUnit: units.weight === 'lb' ? 'lb' : 'kg',
    trayOpen: isRecord(tray),
    goals: goals.map(({ name, kind }) => ({
      name,
      type: kind.toUpperCase() as ParseContext['goals'][number]['type'],
    })),
    foods: [],
    ...(question && { question }),
    ...(justWeighed && { justWeighed }),
    routines,
  };
}
