interface SorePart {
  /** Never done with it, though a coach wrote "with care" beside it. */
  never?: RegExp;
  /** Loads just what hurts, which is right for nobody but who wants to mend it. */
  onlyToMend?: RegExp;
  /** Does no harm, but the sore part decides how heavy it is. */
  light?: RegExp;
}

/** Legs are curled and raised, too. */
const BY_ARMS =
  /^(?!.*(?:leg|calf|knee|hip|glute|lunge|crunch|rowing|throw|back ext|neck)).*(?:press|dip$|raise|reverse|row|pulldown|pull-up|curl|kickback|pushdown|extension|fly$|pullover|skull)/i;

/**
 * What a coach's session still leaves to say about a part that hurts, by the names of exercises. What strains it stands
 * in `shared/src/optim/strains.table.ts`, and is left out before.
 */
export const SORE_PARTS: Readonly<Record<string, SorePart>> = {
  Pregnancy: { never: /legs up the wall|happy baby|corpse/i },
  'Neck pain': { never: /shrug|upright row/i },
  'Shoulder pain': {
    never:
      /upright row|high pull|overhead press|shoulder press|woodchop|burpee|mountain climber|squat thrust|shoulder tap|shadowboxing|diamond/i,
    light: /pulldown|(?:chest|bench|floor) press|push-up|(?:lateral|front|y|w|t) raise|fly$|swing|rotation$/i,
  },
  'Elbow pain': {
    // With the thumb on top it is spared most.
    onlyToMend:
      /skull crusher|overhead press|push press|push jerk|(?:cable|barbell) shoulder press|reverse curl|chin-up|pull-up|farmer|hang$|(?<!hammer |leg |hamstring )curl$/i,
    // Legs are curled and raised, too.
    light: BY_ARMS,
  },
  'Wrist pain': {
    never:
      /squat thrust|burpee|mountain climber|crawl|handstand|frog stand|rollout|crab|\bdip$|plank (?:jack|shoulder|knee)|^(?!wall).*push-up/i,
    onlyToMend: /wrist curl/i,
    light: BY_ARMS,
  },
  'Hand pain': { onlyToMend: /wrist curl|carry|hold$|hang/i, light: BY_ARMS },
  'Chest strain': {
    // The bench presses on the ribs.
    never: /chest-supported|seal row/i,
    onlyToMend: /press|push-up|fly|crossover|pec deck|pullover|rollout|dip$/i,
  },
  'Abdominal strain': {
    never: /crunch|sit-up|leg (?:raise|lower)|v-up|twist|hollow|swing|thruster|snatch|slam/i,
  },
  'Lower back pain': {
    never: /^(?!.*bodyweight).*(?:deadlift|good morning|barbell row|pendlay|t-bar)|superman|snow angel/i,
    onlyToMend: /back extension/i,
    light:
      /leg press(?! calf)|hip thrust|barbell glute bridge|pull-through|squat|lunge|step-up|standing calf/i,
  },
  'Hip pain': {
    never: /flutter|scissor|v-up|^(?!side).*leg (?:raise|lower)/i,
    light: /leg press(?! calf)|hip thrust|squat|hip (?:abduction|adduction)/i,
  },
  'Groin strain': { light: /squat|leg press(?! calf)|deadlift|clean|jerk|snatch|swing|step-up/i },
  'Hamstring strain': {
    onlyToMend: /leg curl|deadlift|good morning|back extension/i,
    light: /leg press(?! calf)|hip thrust|squat/i,
  },
  'Knee pain': {
    never: /split squat|lunge|jump|spanish|sissy|pistol|burpee/i,
    onlyToMend: /step.(?:up|down)/i,
    light: /leg press(?! calf)|leg (?:extension|curl)|squat$/i,
  },
  'Calf strain': { onlyToMend: /calf raise|jump/i },
  'Ankle pain': {
    onlyToMend: /calf raise|jump|tree pose|single-leg (?:stand|deadlift|romanian)/i,
    light: /calf/i,
  },
  'Foot pain': { onlyToMend: /calf raise|jump/i, light: /calf/i },
};
