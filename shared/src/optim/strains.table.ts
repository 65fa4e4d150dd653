/** What a part that hurts is strained by, in the names of exercises. */
export const STRAINS: Readonly<Record<string, RegExp>> = {
  'Neck pain': /neck|shrug|headstand|overhead press|behind/i,
  'Shoulder pain':
    /overhead|shoulder press|push press|clean and press|military|arnold|upright row|dips?\b|snatch|jerk|pullover|lateral raise|front raise|handstand|pike|thruster|kettlebell press|(?:landmine|devil|cuban|to) press/i,
  'Elbow pain': /skull|triceps? extension|french press|close.grip|dips?\b|curl|chin.?up/i,
  'Wrist pain':
    /push.?up|front squat|wrist|barbell curl|clean|plank|handstand|burpee|wall walk|(?:floor|bench) dip|crawl|crab walk|mountain climber|inchworm|downward dog/i,
  'Upper back pain': /shrug|bent.?over|barbell row|pendlay|t.?bar|pullover|good morning/i,
  'Lower back pain':
    /deadlift|good morning|bent.?over|barbell row|pendlay|t.?bar|back squat|barbell (?:box )?squat|back extension|hyperextension|swing|clean|snatch|sit.?up|russian twist/i,
  'Hip pain': /squat|lunge|hip thrust|step.?up|sumo|abduct|adduct|pistol|leg raise|clean|snatch|sled/i,
  'Groin strain': /adduct|sumo|cossack|side lunge|lateral lunge|copenhagen|wide/i,
  'Hamstring strain': /deadlift|leg curl|hamstring|nordic|good morning|sprint|kick/i,
  'Knee pain':
    /squat|lunge|leg extension|leg press|step.?up|jump|burpee|pistol|thruster|wall sit|box|skater|clean|snatch|sled|\brun|\bhop\b/i,
  'Calf strain': /calf|jump|skip|rope|sprint|burpee|run/i,
  'Ankle pain': /calf|jump|skip|rope|sprint|burpee|run|box|lunge|skater/i,
  'Foot pain': /calf|jump|skip|rope|sprint|burpee|run|box|skater/i,
};
