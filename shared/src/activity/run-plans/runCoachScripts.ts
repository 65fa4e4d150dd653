/** The lines of the coach. The voice pack has a clip of each. */
export const RUN_COACH_SCRIPTS = {
  paused: "We're paused. Take your time, and start again when you're ready.",
  resumed: "Let's ease back in and find your rhythm again.",
  finished: "Your run is finished. You can save it whenever you're ready.",
  warmup: "Let's start with an easy jog, giving yourself a little time to warm up.",
  work: "It's time for your next effort, keeping it smooth and controlled.",
  recovery: 'Ease back to a gentle jog or walk, and let your breathing settle.',
  cooldown: "That's the last effort done. Take it easy now with a gentle jog or walk.",
  easy: "Keep this comfortable, at a pace where you could have a conversation. It's fine to walk when you need to.",
  steady: 'Settle into a steady rhythm, with comfortable breathing and an even pace.',
  tempo: 'Ease up to a comfortably hard pace, leaving enough breath for a few words.',
  halfway: "You're halfway through this effort. Just keep the same relaxed rhythm.",
  ten: 'Ten seconds left.',
  complete: "That's the session. Take a moment to catch your breath, then finish and save when you're ready.",
} as const;

export type CoachCueKey = keyof typeof RUN_COACH_SCRIPTS;

/** The coach's name, and the version of the clips that the app asks for. */
export const RUN_COACH_PROFILE = { name: 'Rowan', version: 'v5' } as const;
