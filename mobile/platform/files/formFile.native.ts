import { File } from 'expo-file-system';
import { openDeviceFolder } from './deviceFolder';
import type { EditFile } from './editFile';
import type { LocalFile } from './localFile';

const openFolder = () => openDeviceFolder('sent');

/** Nothing is being sent yet, and the copies of the last time have served. */
const emptied = openFolder()
  .then((folder) => folder.clear())
  .catch(() => {}); // the next start tries again

/** A file as a form takes it: phones read it themselves while it is sent. What is edited is sent as a copy. */
export async function toFormFile(file: LocalFile, edit?: EditFile): Promise<object> {
  if (!edit) return file;
  const content = edit(await new File(file.uri).bytes());
  await emptied;
  const name = `${Date.now()}-${Math.random().toString(36).slice(2)}`;
  return { ...file, uri: await (await openFolder()).write(name, content) };
}
