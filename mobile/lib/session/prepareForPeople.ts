let prepare: () => Promise<unknown> = () => Promise.resolve();

/** Gives what the app must have loaded before anybody is signed in. When it rejects, nobody is. */
export function setPreparation(load: () => Promise<unknown>) {
  prepare = load;
}

export const prepareForPeople = () => prepare();
