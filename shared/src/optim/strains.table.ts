/** What is heavy in the hands pulls at the elbow, where the grip begins. */
const GRIPPED =
  /(?<!bodyweight (?:single.leg )?)deadlift|(?:pendlay|t.?bar|renegade|gorilla|meadows|seal|landmine|towel|table|smith machine|upright) row|shrug|swing|clean|snatch|high pull|rack pull|get.?up|man maker|thruster|cluster|barbell hack squat/i;
const KNEE =
  /squat|lunge|leg extension|leg press|step.?up|jump|burpee|man maker|pistol|thruster|cluster|wall sit|\bbox|skater|clean|snatch|sled|\brun|sprint|\bhop\b|\bjack\b|skipping|double.under|stair|step.?down|reverse nordic|bicycle|mountain climber|high knees|butt kick/i;

/** A machine is pushed or pulled with an open hand, and for the legs it needs none. In a hip thrust the hips hold the bar. */
const IN_HANDS =
  /^(?!.*(?:thrust|bridge)$).*(?:barbell|dumbbell|kettlebell|goblet|landmine|bodyweight|good morning|pull.through|cable crunch|^lunge)/i;

/** The bar lies on the shoulders and presses on the neck and all of the back. */
const BAR_ON_SHOULDERS =
  /(?:barbell|smith machine) (?:\w+ )?(?:squat|lunge|step.?up|calf raise)|good morning|hack squat/i;

/** What a part that hurts is strained by, in the names of exercises. */
export const STRAINS: Readonly<Record<string, RegExp>> = {
  'Neck pain': new RegExp(
    `${BAR_ON_SHOULDERS.source}|neck|shrug|headstand|handstand|overhead|shoulder press|push press|kettlebell press|arnold|to press|and press|jerk|thruster|cluster|upright row|behind|pike|hindu|wall walk|crunch|sit.?up|barbell deadlift|rack pull|carry|snatch|clean|halo|jump|double.under|burpee|swing|inchworm|crawl|(?:pull|chin).?up`,
    'i',
  ),
  'Shoulder pain': new RegExp(
    `${BAR_ON_SHOULDERS.source}|overhead|snow angel|shoulder press|push press|clean and press|military|arnold|upright row|dips?\\b|snatch|jerk|pullover|lateral raise|front raise|handstand|pike|thruster|cluster|kettlebell press|(?:landmine|devil|cuban|to) press|muscle.?up|get.?up|wall (?:walk|ball)|windmill|planche|halo|l.sit|tuck hold|frog stand|hindu|(?<!reverse |delt )\\bfly\\b|(?<!reverse )pec deck|crossover|(?:barbell|paused|reverse.grip|close.grip) (?:bench|floor) press|incline .*press|(?:pull|chin).?up|(?<!straight.arm )pulldown|\\by raise|\\bhang|steering|(?:table|inverted) row|side plank`,
    'i',
  ),
  'Elbow pain': new RegExp(
    `${GRIPPED.source}|sphinx|skull|muscle.?up|jm press|tate press|diamond|farmer|pinch|(?:triceps?|overhead) extension|french press|close.grip|dips?\\b|(?<!leg |hamstring |nordic )curl(?!.?up)|chin.?up|pull.?up|carry|\\bhang|crab|side plank`,
    'i',
  ),
  'Wrist pain':
    /push.?up|front squat|barbell thruster|cluster|cluster|wrist|barbell curl|(?:barbell|close.grip|paused) (?:(?:bench|overhead|push|floor) )?press|jm press|drag curl|(?<!dumbbell )preacher curl|clean|plank|handstand|burpee|man maker|wall walk|(?:floor|bench) dip|crawl|bear hold|crab walk|mountain climber|inchworm|downward dog|bird dog|donkey kick|fire hydrant/i,
  'Hand pain':
    /deadlift|pull.?up|chin.?up|muscle.?up|carry|farmer|\bhang\b|swing|shrug|clean|snatch|rack pull|(?:barbell|pendlay|t.?bar|dumbbell|kettlebell|renegade|gorilla|meadows|upright) row|high pull|(?<!leg |hamstring |nordic )curl(?!.?up)|wrist|pinch|towel|battle|get.?up|windmill|bottoms.up|pull.through|cable crunch/i,
  // Nobody leans or hangs on it, or takes it overhead.
  'Operated arm':
    /push.?up|(?:pull|chin|muscle).?up|\bplank|crawl|burpee|climber|\bdips?\b|stand\b|bird dog|bear|crab|get.?up|wall walk|inchworm|downward|snow angel|\bhang|overhead|shoulder press|pike/i,
  'Chest strain':
    /clean and press|overhead press|shoulder press|bench press|close.grip press|floor press|squeeze press|incline press|chest (?:press|pass|fly|dip)|push.?up|dips?\b|(?<!reverse |delt )\bfly\b|(?<!reverse )pec deck|crossover|pullover|burpee|muscle.?up|man maker/i,
  'Upper back pain': /shrug|bent.?over|barbell row|pendlay|t.?bar|pullover|good morning/i,
  'Lower back pain': new RegExp(
    `${BAR_ON_SHOULDERS.source}|deadlift|bent.?over|barbell row|pendlay|t.?bar|back extension|hyperextension|swing|clean|snatch|sit.?up|crunch|(?<!side.lying )leg (?:raise|lower)|flutter|scissor|(?:russian|torso) twist|side bend|chop|windmill|rack pull|shrug|superman|v.up|pilates|heel tap|rollout|thruster|cluster|zercher|jefferson|(?:overhead|barbell hack) squat|jump|skater|\\bjack\\b|high knees|butt kick|mountain climber|\\brun|sprint|hollow|(?:gorilla|meadows|landmine|renegade|two.arm dumbbell) row|high pull|windshield|burpee|man maker|devil press|barbell (?:overhead|shoulder|push) press|carry`,
    'i',
  ),
  'Abdominal strain':
    /crunch|sit.?up|twist|(?:leg|knee|hip) raise|knee tuck|leg lower|v.up|hollow|rollout|toes.to|windshield|chop|flutter|scissor|side bend|dragon|l.sit|\bplank\b|slam|pilates|heel tap|fallout|\bpike\b|mountain climber|throw|curl.?up|ball stir|superman|prone|snow angel/i,
  'Hip pain':
    /squat|lunge|leg press|step.?(?:up|down)|sumo|adduct|pistol|leg raise|clean|snatch|sled|swing|(?<!romanian )deadlift|thruster|cluster|jump|\bhop\b|burpee|man maker|sprint|\brun|high knees|mountain climber|sit.?up|bicycle|russian twist|good morning/i,
  'Groin strain': /adduct|sumo|cossack|lunge|split squat|copenhagen|wide.stance/i,
  'Hamstring strain':
    /deadlift|(?:barbell|pendlay|t.?bar) row|lunge|split squat|leg curl|hamstring|nordic|good morning|sprint|kick/i,
  'Thigh strain': new RegExp(
    `${KNEE.source}|(?:barbell|dumbbell|kettlebell|sumo|trap bar) deadlift|swing|(?:leg|knee) raise|kick|flutter`,
    'i',
  ),
  'Knee pain': KNEE,
  'Calf strain':
    /calf|lunge|jump|skip|sprint|burpee|man maker|\brun|\bhop\b|\bjack\b|double.under|stair|high knees|butt kick|climber/i,
  'Ankle pain':
    /squat|thruster|high knees|butt kick|calf|jump|skip|sprint|burpee|man maker|\brun|\bhop\b|\bjack\b|double.under|stair|\bbox|lunge|skater|split|step.?(?:up|down)|pistol|single.leg (?:romanian|deadlift)|sled|leg press|clean|snatch|swing|carry|(?<!side )plank|push.?up|climber/i,
  'Foot pain':
    /^(?:treadmill )?walking$|hiking|calf|jump|skip|sprint|burpee|man maker|\brun|\bhop\b|\bjack\b|double.under|stair|\bbox|skater|lunge|split squat|(?<!incline |wall |knee |suspension )push.?up|(?<!side )plank|renegade|climber/i,
  Osteoporosis:
    /crunch|sit.?up|twist|side bend|chop|(?<!side.lying )leg raise|v.up|windshield|windmill|good morning|jump|\bhop\b|\bjack\b|burpee|man maker|sprint|\bbox|swing|snatch|clean|jerk|slam|toes?.to|superman|rotational throw/i,
  // Nothing on the belly, long on the back, with jumps, or where a fall is near.
  Pregnancy:
    /ball (?:stir|leg curl|pike|rollout)|walkout|leg press|leg lower|heel tap|dead bug|^barbell (?:deadlift|squat)|crunch|sit.?up|twist|(?<!side.)(?:lying|hanging) |hollow|v.up|flutter|scissor|renegade|superman|prone|snow angel|(?<!side )plank|jump|\bhop\b|\bjack\b|burpee|man maker|sprint|\bbox|snatch|clean|jerk|get.?up|windmill|(?<!incline (?:dumbbell |barbell )?)bench press|floor press|squeeze press|(?<!incline |wall )push.?up|(?<!incline )dumbbell fly|skull|pullover|walking lunge|swing|single.leg|wall walk|handstand|(?:table|inverted) row/i,
};

/**
 * What a sore part bears where there is nothing else, and needn't bear beside machines and benches that hold whoever
 * trains.
 */
export const UNSUPPORTED: Readonly<Record<string, RegExp>> = {
  'Lower back pain':
    /squat|lunge|step.?up|^dumbbell shoulder press$|(?:two.arm dumbbell|kettlebell) row|barbell pullover|arnold|push press|upright row|shrug|barbell curl|pull.through|overhead triceps|side bend|sled/i,
  'Knee pain': /^(?:barbell|sumo|trap bar|kettlebell) deadlift|good morning|single.leg .*deadlift|swing/i,
  'Shoulder pain': /shrug|upright row|^barbell pullover|landmine|rack pull|(?<!cable romanian )deadlift/i,
  'Foot pain': /squat|step.?up|single.leg|deadlift|good morning|swing|sled/i,
  'Ankle pain': /romanian deadlift|good morning/i,
  'Calf strain': /split squat|step.?up|single.leg|barbell (?:deadlift|(?:box )?squat)/i,
  'Abdominal strain': /squat|lunge|deadlift|good morning|swing|barbell|push.?up|shrug|carry/i,
  'Elbow pain': IN_HANDS,
  'Wrist pain': IN_HANDS,
  'Hand pain': IN_HANDS,
};
