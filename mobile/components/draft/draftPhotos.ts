/** The folder for copies of photos that belong to a draft. They go when somebody signs out. */
export const DRAFT_PHOTOS = 'draft-photos';
