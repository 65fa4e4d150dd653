let browse: (url: string) => unknown = () => {};

export async function openInAppBrowser(url: string): Promise<void> {
  await browse(url);
}

/** For tests: what the person does on each page before they close it. */
export function browseAs(person: (url: string) => unknown) {
  browse = person;
}
