const toWords = (text: string) => text.trim().split(/\s+/);

/** Words of two letters. Word lists mix theirs with abbreviations, so these take their place. */
export const TWO_LETTERS = toWords(`
aa ab ad ae ag ah ai am an ar as at aw ax ay ba be bi bo by da do ed ef eh el em en er es ew ex fa fe gi go ha he hi hm ho id
if in is it jo ka ki la li lo ma me mi mm mu my na no nu od of oh oi ok om on oo op or os ow ox oy pa pe pi po qi re sh si so
ta te ti to uh um un up us ut we wo xi xu ya ye yo za`);

/** Entries of three letters that are abbreviations, names or somebody's typing. */
export const NO_WORDS = new Set(
  toWords(`
aeq ans cig csc cru dkl gie hhd ifs mig mil oms pix pwn sou sri ssh tyg udo`),
);
