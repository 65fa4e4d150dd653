/** A nerve that is caught bears no load on the spine. */
export const NERVE = /\bsciatic|\bci[aá]tic/i;

/** Whoever has it needs more than care for what hurts, and no heavy bar. */
export const SERIOUS =
  /\b(?:stroke|parkinson\w*|ms|sclerosis|cancer|chemo\w*|lupus|fibromyalgia|fibromialgia|amput\w*|prosthe(?:sis|tic)|prolapse\w*|epilep\w*|wheel ?chair|hernia(?! (?:discal|lumbar))|stoma|migraines?|scoliosis|stenosis|hypermobile|ehlers)\b/i;
