/** What a part that hurts is strained by, in the names of exercises. */
export const STRAINS: Readonly<Record<string, RegExp>> = {
  'Neck pain': /neck|shrug|headstand|overhead press|behind/i,
  'Shoulder pain':
    /overhead|shoulder press|push press|clean and press|military|arnold|upright row|dips?\b|snatch|jerk|pullover|lateral raise|front raise|handstand|pike|thruster|kettlebell press|(?:landmine|devil|cuban|to) press|muscle.?up|get.?up|wall (?:walk|ball)|windmill|planche|hindu/i,
  'Elbow pain': /skull|triceps? extension|french press|close.grip|dips?\b|curl|chin.?up/i,
  'Wrist pain':
    /push.?up|front squat|wrist|barbell curl|clean|plank|handstand|burpee|wall walk|(?:floor|bench) dip|crawl|bear hold|crab walk|mountain climber|inchworm|downward dog/i,
  'Upper back pain': /shrug|bent.?over|barbell row|pendlay|t.?bar|pullover|good morning/i,
  'Lower back pain':
    /deadlift|good morning|bent.?over|barbell row|pendlay|t.?bar|back squat|barbell (?:box )?squat|back extension|hyperextension|swing|clean|snatch|sit.?up|(?:russian|torso) twist|rack pull|superman|v.up|thruster|zercher|jefferson|(?:overhead|barbell hack) squat|(?:gorilla|meadows|landmine|two.arm dumbbell) row|high pull|windshield|burpee|devil press/i,
  'Hip pain': /squat|lunge|hip thrust|step.?up|sumo|abduct|adduct|pistol|leg raise|clean|snatch|sled/i,
  'Groin strain': /adduct|sumo|cossack|side lunge|lateral lunge|copenhagen|wide.stance/i,
  'Hamstring strain': /deadlift|leg curl|hamstring|nordic|good morning|sprint|kick/i,
  'Knee pain':
    /squat|lunge|leg extension|leg press|step.?up|jump|burpee|pistol|thruster|wall sit|box|skater|clean|snatch|sled|\brun|sprint|\bhop\b|\bjack\b|skipping|double.under|stair|step.?down|reverse nordic/i,
  'Calf strain': /calf|jump|skip|sprint|burpee|\brun|\bhop\b|\bjack\b|double.under|stair/i,
  'Ankle pain':
    /calf|jump|skip|sprint|burpee|\brun|\bhop\b|\bjack\b|double.under|stair|box|lunge|skater|split|step.?(?:up|down)|pistol|single.leg (?:romanian|deadlift)|sled/i,
  'Foot pain': /calf|jump|skip|sprint|burpee|\brun|\bhop\b|\bjack\b|double.under|stair|box|skater/i,
};
