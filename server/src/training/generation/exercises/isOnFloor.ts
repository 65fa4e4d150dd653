import type { Exercise } from '@corvanta/shared/src/training/exercises/Exercise';
import { anyOf } from '@corvanta/shared/src/text/anyOf';

const ON_FLOOR = new RegExp(
  anyOf`
    plank|(?<!wall |incline )push-up|(?<!standing .*)crunch|sit-up|curl-up|v-up|russian twist
    lying|prone|superman|dead bug|bird dog|hollow|floor|glute bridge|frog pump|donkey kick|fire hydrant|clamshell
    mountain climber|burpee|squat thrust|sprawl
    leg (?:lower|raise)|(?:flutter|scissor|rainbow) kick|heel tap|knee tuck|hip raise|wiper|pilates
    crawl|crab|bear hold|snow angel|walkout|nordic|(?:table|renegade) row|wall walk|hand ?stand|frog stand
    get-up|boat|rollout|l-sit
  `,
  'i',
);

/** Nothing in "Cat-Cow" says so, but its first step does. "Sit or stand tall" needs none. */
const BEGINS_THERE = /\bhands and knees\b|\bknee to the floor\b|^(?:kneel|lie|sit(?! or))\b/i;

/** What is done on hands and knees, on the belly or on the back. */
export const isOnFloor = ({ exerciseName, exerciseEquipment, exerciseInstructions }: Exercise) =>
  (ON_FLOOR.test(exerciseName) && !/^(?:hanging|captain)/i.test(exerciseName)) ||
  ((exerciseEquipment?.required ?? []).length === 0 &&
    BEGINS_THERE.test(exerciseInstructions?.[0]?.steps?.[0] ?? ''));
