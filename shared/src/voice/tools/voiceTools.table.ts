import { MEAL_SLOTS } from '../../food/nutrition/mealSlots.ts';
import type { ReceiptKind } from './receiptKind.ts';
import { VOICE_DESTINATIONS } from './voiceDestinations.table.ts';

/** A JSON schema, as the speech model takes it. */
type Schema = Readonly<Record<string, unknown>>;

interface VoiceTool {
  /** Who carries it out. */
  by: 'workout' | 'tray' | 'app';
  /** Of a success that changed something. Tools without one only read, or have receipts of their own. */
  receipt?: ReceiptKind;
  /** It changes exercises or sets, which "undo" then takes back. */
  changesWorkout?: true;
  /** It only tells something. */
  isReadOnly?: true;
  /** Tells the model when and how to use it. */
  description: string;
  takes?: Readonly<Record<string, Schema>>;
  needs?: readonly string[];
}

const number = (description: string): Schema => ({ type: 'number', description });
const whole = (description: string): Schema => ({ type: 'integer', description });
const text = (description: string): Schema => ({ type: 'string', description });
const oneOf = (values: readonly string[], description: string): Schema => ({
  type: 'string',
  enum: values,
  description,
});

const exercise = whole('Its number in the workout, from 1. Leave it out for the current exercise.');
const setNumber = whole('The number of the set, from 1. Leave it out for the next open set.');
const exerciseOfLast = whole('Its number. Leave it out, with the set, for the set that was ticked last.');
const lastSet = whole('The number of the set. Leave it out for the last ticked one.');
const setValues = {
  weight: number("In the workout's weight unit."),
  reps: whole('Repetitions.'),
  seconds: whole('Seconds, for timed sets.'),
  distance: number("In the exercise's distance unit."),
  rpe: number('How hard it was, from 1 to 10.'),
};
const mealSlot = oneOf(
  MEAL_SLOTS.map(({ key }) => key),
  'Only when the person named the meal.',
);

const spokenFood: Schema = {
  type: 'object',
  required: ['name'],
  properties: {
    name: text('The food alone, without its amount.'),
    quantity: number('How many units or servings.'),
    unit: oneOf(['g', 'ml', 'oz', 'serving'], '"serving" for whatever is counted.'),
    unitName: text('What one serving is called, such as slice or cup.'),
    grams: number('Your estimate of what all of it weighs.'),
    kcal: number('Your estimate for all of it, like the following.'),
    proteinG: number('Grams of protein.'),
    carbG: number('Grams of carbohydrates.'),
    fatG: number('Grams of fat.'),
    preparation: text('Such as grilled or raw.'),
  },
};

/** Everything that the assistant can do. The model is told all of it; phrases lead to the same tools. */
export const VOICE_TOOLS = {
  log_set: {
    by: 'workout',
    receipt: 'set',
    changesWorkout: true,
    description: 'Logs a set that was done and ticks it. Adds the set when the exercise has no open one.',
    takes: { exercise, setNumber, ...setValues, restSeconds: whole('The rest after it, only when said.') },
  },
  complete_set: {
    by: 'workout',
    receipt: 'set',
    changesWorkout: true,
    description: 'Ticks a set with its planned values, when the person only says that it is done.',
    takes: { exercise, setNumber },
  },
  uncomplete_set: {
    by: 'workout',
    receipt: 'remove',
    changesWorkout: true,
    description: 'Opens a ticked set again.',
    takes: { exercise: exerciseOfLast, setNumber: lastSet },
  },
  update_set: {
    by: 'workout',
    receipt: 'edit',
    changesWorkout: true,
    description: 'Corrects values of a set. Send only what changes.',
    takes: { exercise: exerciseOfLast, setNumber: lastSet, ...setValues },
  },
  set_exercise_note: {
    by: 'workout',
    receipt: 'edit',
    changesWorkout: true,
    description: 'Adds to the note of an exercise.',
    takes: { exercise, note: text("The note, in the person's words.") },
    needs: ['note'],
  },
  move_exercise: {
    by: 'workout',
    receipt: 'edit',
    changesWorkout: true,
    description: 'Moves an exercise to another place in the workout.',
    takes: { exercise, position: whole('Its new number, from 1.') },
    needs: ['position'],
  },
  replace_exercise: {
    by: 'workout',
    receipt: 'edit',
    changesWorkout: true,
    description: 'Puts another exercise in the place of one.',
    takes: { exercise, newName: text('The usual full name of the new exercise.') },
    needs: ['newName'],
  },
  create_superset: {
    by: 'workout',
    receipt: 'edit',
    changesWorkout: true,
    description: 'Joins two exercises as a superset.',
    takes: { exercises: { type: 'array', items: { type: 'integer' }, minItems: 2, maxItems: 2 } },
    needs: ['exercises'],
  },
  ungroup_exercise: {
    by: 'workout',
    receipt: 'edit',
    changesWorkout: true,
    description: 'Takes an exercise out of its superset or circuit.',
    takes: { exercise },
  },
  add_sets: {
    by: 'workout',
    receipt: 'add',
    changesWorkout: true,
    description: 'Adds open sets like the last one.',
    takes: { exercise, count: whole('How many; 1 when left out.') },
  },
  add_exercise: {
    by: 'workout',
    receipt: 'add',
    changesWorkout: true,
    description: 'Adds an exercise at the end of the workout.',
    takes: {
      name: text('Its usual full name.'),
      sets: whole('How many sets are planned.'),
      reps: whole('Planned repetitions.'),
      weight: number("Planned weight, in the workout's unit."),
    },
    needs: ['name'],
  },
  add_warmup_sets: {
    by: 'workout',
    receipt: 'add',
    changesWorkout: true,
    description: 'Adds lighter sets before the first working set.',
    takes: {
      exercise,
      workingWeight: number('The weight that they lead up to. Leave it out when it is planned.'),
    },
  },
  remove_set: {
    by: 'workout',
    receipt: 'remove',
    changesWorkout: true,
    description: 'Deletes a set.',
    takes: { exercise, setNumber: whole('Its number.') },
    needs: ['setNumber'],
  },
  remove_exercise: {
    by: 'workout',
    receipt: 'remove',
    changesWorkout: true,
    description: 'Deletes an exercise from the workout.',
    takes: { exercise },
  },
  skip_exercise: {
    by: 'workout',
    receipt: 'remove',
    changesWorkout: true,
    description: 'Ends an exercise for today: its open sets are logged as planned.',
    takes: { exercise },
  },
  rest_timer: {
    by: 'workout',
    receipt: 'timer',
    description: 'Starts, lengthens or skips the rest.',
    takes: {
      action: oneOf(['start', 'extend', 'skip'], 'What to do.'),
      seconds: whole('How long the rest is, or how much longer.'),
    },
    needs: ['action'],
  },
  go_to_exercise: {
    by: 'workout',
    receipt: 'navigate',
    description: 'Shows an exercise: the next, the previous or a certain one.',
    takes: { exercise, direction: oneOf(['next', 'previous'], 'Instead of a number.') },
  },
  workout_control: {
    by: 'workout',
    receipt: 'workout',
    description: "Starts, pauses or resumes the workout's time. Only a person can finish a workout, by hand.",
    takes: { action: oneOf(['start', 'pause', 'resume'], 'What to do.') },
    needs: ['action'],
  },
  get_workout_state: {
    by: 'workout',
    isReadOnly: true,
    description: 'Tells exercises, sets and rest as they are now.',
  },

  add_food: {
    by: 'app',
    description:
      'Logs what the person ate or drank, except plain water. Name all foods of a sentence in ONE call: a second one in the same response logs nothing.',
    takes: { items: { type: 'array', items: spokenFood, minItems: 1 }, mealSlot },
    needs: ['items'],
  },
  change_food: {
    by: 'app',
    description: 'Changes the food that was just logged, or answers the open question about it.',
    takes: { text: text("The person's own words for the change.") },
  },
  remove_food: {
    by: 'tray',
    receipt: 'remove',
    description: 'Takes a food out of the open tray.',
    takes: { item: whole('Its line, from 1.'), name: text('Its name, when the line is not known.') },
  },
  set_meal_slot: {
    by: 'tray',
    receipt: 'edit',
    description: 'Chooses the meal that the open tray is logged into.',
    takes: { mealSlot },
    needs: ['mealSlot'],
  },
  log_meal: {
    by: 'tray',
    receipt: 'food',
    description: 'Writes everything in the open tray into the diary.',
  },
  get_tray_state: { by: 'tray', isReadOnly: true, description: 'Tells what is in the open tray.' },

  log_water: {
    by: 'app',
    description: 'Logs plain water.',
    takes: {
      amount: number('How much; 1 when left out.'),
      unit: oneOf(['ml', 'l', 'oz', 'bottle', 'cup', 'glass'], 'Leave it out for glasses.'),
    },
  },
  log_goal: {
    by: 'app',
    description: "Logs one of the person's goals or habits.",
    takes: {
      goal: text('Its name, as the app state has it.'),
      value: number(
        'Only when the person said a number. Star ratings count half stars, from 0 to 10: "4 stars" and "4 out of 5" are 8. Hours and minutes are no rating.',
      ),
      mode: oneOf(
        ['done', 'add', 'set'],
        '"set" for a total or a rating, "add" for more of it, "done" to check it off. "set" with value 0 unchecks it.',
      ),
    },
    needs: ['goal'],
  },
  log_body_weight: {
    by: 'app',
    description: "Logs the person's own weight. Never the weight on a barbell.",
    takes: {
      weight: number('As it was said.'),
      unit: oneOf(['kg', 'lb'], 'Only when it was said.'),
      replaces: { type: 'boolean', description: 'It corrects the weigh-in that was logged a moment ago.' },
    },
    needs: ['weight'],
  },
  start_workout: {
    by: 'app',
    description: 'Starts a workout: an empty one, or a saved routine.',
    takes: { routine: text("The routine's name, when one was named.") },
  },
  open_screen: {
    by: 'app',
    description: 'Shows a screen of the app.',
    takes: { destination: oneOf(Object.keys(VOICE_DESTINATIONS), 'Which one.') },
    needs: ['destination'],
  },
  undo_last: { by: 'app', description: 'Takes the last change back that you made.' },
  stop_listening: { by: 'app', description: 'Ends the conversation, when the person is done.' },
  get_app_state: { by: 'app', isReadOnly: true, description: 'Tells what the app shows and holds now.' },
} as const satisfies Record<string, VoiceTool>;

export type VoiceToolName = keyof typeof VOICE_TOOLS;

export const findVoiceTool = (name: string): VoiceTool | undefined =>
  Object.hasOwn(VOICE_TOOLS, name) ? VOICE_TOOLS[name as VoiceToolName] : undefined;
