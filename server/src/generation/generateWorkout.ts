import { randomUUID } from 'node:crypto';
import { setTimeout as sleep } from 'node:timers/promises';
import { inEnglish } from '@corvanta/shared/src/localization/phrase';
import { isActiveLog } from '@corvanta/shared/src/workout/logTimer';
import { mergeAiEditedExercises } from '@corvanta/shared/src/workout/mergeAiEditedExercises';
import type { Workout } from '@corvanta/shared/src/workout/Workout';
import { buildWorkoutGenerationSummary } from '@corvanta/shared/src/workout-generation/workoutGenerationSummary';
import type { GeneratedWorkout } from '@corvanta/shared/src/workout-generation/GeneratedWorkout';
import { requireAccount } from '../account/accounts.ts';
import { authenticate } from '../account/authenticate.ts';
import { answer } from '../answer.ts';
import type { ServerModule } from '../context.ts';
import { withAddresses } from '../content/content.ts';
import { listVisibleExercises } from '../exercises/ownExercises.ts';
import { readList, readOptionalText, readRecord } from '../input.ts';
import { inTransaction } from '../inTransaction.ts';
import { Refusal } from '../refusal.ts';
import { serve } from '../routes/route.ts';
import { openSyncRows } from '../sync/syncRows.ts';
import { changeByWords, makeByWords, type Maker } from './workoutByWords.ts';

const MOST_A_DAY = 20;
const DAY_MS = 86_400_000;
/** The hosted server thinks for a while; people should see here what they will see there. */
const THINKING_MS = 600;

/** Descriptions that open something hidden, and the word that the answer has for it. */
const SECRET_WORDS: readonly [description: RegExp, easterEgg: string][] = [
  [/\b(poop|drop a log)\b/i, 'poop'],
  [/\b(secret agent|top secret)\b/i, 'secret'],
  [/\b(tesmara|my gym era)\b/i, 'tesmara'],
  [/\bget schwifty\b/i, 'schwifty'],
];

/** Makes and changes workouts by what people write. */
export const generation: ServerModule = {
  schema: `
    CREATE TABLE IF NOT EXISTS workout_generations (
      user_id TEXT NOT NULL REFERENCES accounts ON DELETE CASCADE,
      made_at INTEGER NOT NULL
    ) STRICT;
    CREATE INDEX IF NOT EXISTS workout_generations_by_time ON workout_generations (user_id, made_at);`,
  routes: (api, context) => {
    const rows = openSyncRows(context);
    const running = new Set<string>();
    const count = context.database.prepare(
      'SELECT count(*) AS made FROM workout_generations WHERE user_id = ? AND made_at > ?',
    );
    const note = context.database.prepare('INSERT INTO workout_generations (user_id, made_at) VALUES (?, ?)');

    const toMaker = (userId: string): Maker => {
      const { userPrivateMeta, measurementSystem } = requireAccount(context, userId).settings;
      return {
        sources: {
          exercises: listVisibleExercises(rows, userId),
          completedWorkouts: rows.readAll(userId, 'workouts').filter((one) => one.workoutLogEndedAt),
        },
        person: {
          privateMeta: userPrivateMeta,
          measurementSystem: measurementSystem === 'imperial' ? 'imperial' : 'metric',
        },
        now: new Date(context.now()),
      };
    };

    function make(userId: string, body: Record<string, unknown>): Workout {
      const prompt = readOptionalText(body, 'prompt') ?? '';
      const sourceId = readOptionalText(body, 'sourceWorkoutId');
      const maker = toMaker(userId);
      const now = new Date(context.now()).toISOString();
      if (!sourceId) {
        const workout: Workout = {
          ...makeByWords(maker, {
            prompt: [readOptionalText(body, 'workoutType'), prompt].filter(Boolean).join(' '),
            muscleGroupCodes: readList(body, 'muscleGroupCodes').map(String),
            files: readList(body, 'images'),
          }),
          workoutId: randomUUID(),
          workoutType: 'Template',
          createdAt: now,
          updatedAt: now,
        };
        inTransaction(context, () =>
          rows.put(userId, 'workouts', workout.workoutId ?? '', JSON.stringify(workout)),
        );
        return workout;
      }
      const source = rows.read(userId, 'workouts', sourceId);
      if (!source) throw new Refusal(404, 'This workout is not there.', 'unknown_workout');
      const edited = changeByWords(maker, source, prompt);
      // The phone goes on logging meanwhile. It takes the change over itself, and sends the log as it is then.
      if (isActiveLog(source)) {
        return { ...source, workoutData: mergeAiEditedExercises(source.workoutData ?? [], edited) };
      }
      const workout = { ...source, workoutData: edited, updatedAt: now };
      inTransaction(context, () => rows.put(userId, 'workouts', sourceId, JSON.stringify(workout)));
      return workout;
    }

    serve(api, 'generateWorkout', async (request) => {
      const { userId } = authenticate(request);
      const body = readRecord(request.body);
      if (running.has(userId)) {
        throw new Refusal(409, 'A workout is already being generated.', 'already_generating');
      }
      // It is no workout of the day's.
      const prompt = readOptionalText(body, 'prompt') ?? '';
      const [, easterEgg] = SECRET_WORDS.find(([description]) => description.test(prompt)) ?? [];
      if (easterEgg) return answer({ easterEgg });
      const made = Number(count.get(userId, context.now() - DAY_MS)?.made);
      if (made >= MOST_A_DAY) {
        throw new Refusal(409, 'You have made all workouts for today.', 'daily_limit');
      }
      running.add(userId);
      try {
        await sleep(THINKING_MS);
        const workout = make(userId, body);
        note.run(userId, context.now());
        const generated: GeneratedWorkout = {
          workout: withAddresses(workout, request),
          workoutId: workout.workoutId ?? '',
          outputSummary: inEnglish(
            buildWorkoutGenerationSummary(workout, body['sourceWorkoutId'] ? 'updated' : 'generated'),
          ),
        };
        return answer(generated);
      } finally {
        running.delete(userId);
      }
    });
  },
};
