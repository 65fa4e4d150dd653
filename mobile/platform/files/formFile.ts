import type { LocalFile } from './localFile';

/** A file as a form takes it: phones read it themselves while it is sent. */
export const toFormFile = (file: LocalFile): Promise<object> => Promise.resolve(file);
