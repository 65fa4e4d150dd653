/** Lists the dice for everybody. */
const WORKOUT_DICE_LISTED: boolean = false;

/** While they aren't listed, administrators see them among the tools, and others come by their address. */
export const workoutDiceListedFor = (isAdmin: boolean, isListed = WORKOUT_DICE_LISTED): boolean =>
  isListed || isAdmin;
