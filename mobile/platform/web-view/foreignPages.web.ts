export const showsForeignPages = false;
