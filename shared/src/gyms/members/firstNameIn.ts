/** How people are called in a sentence. */
export const firstNameIn = (name: string) => name.trim().split(/\s+/)[0] || name;
