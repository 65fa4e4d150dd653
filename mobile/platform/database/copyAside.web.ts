/** `expo-sqlite` keeps SQLite's files under other names, each behind a page that begins with the path. */
const FOLDER = 'expo-sqlite';
const FIRST_PAGE_BYTES = 4096;

/** Copies one of SQLite's files to where the browser keeps this page's files. The database may have it open. */
export async function copyAside(path: string, copyName: string): Promise<void> {
  const root = await navigator.storage.getDirectory();
  const folder = await root.getDirectoryHandle(FOLDER);
  for await (const handle of folder.values()) {
    if (handle.kind !== 'file') continue;
    const file = await handle.getFile();
    const head = await file.slice(0, path.length + 1).text();
    if (head !== `${path}\0`) continue;
    const copy = await (await root.getFileHandle(copyName, { create: true })).createWritable();
    await copy.write(file.slice(FIRST_PAGE_BYTES));
    await copy.close();
  }
}
