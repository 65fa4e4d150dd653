export interface NativeQuestion {
  title: string;
  message: string;
  confirm: string;
  cancel: string;
}

/** Browsers name the buttons themselves. */
export const askNatively = async ({ title, message }: NativeQuestion): Promise<boolean> =>
  confirm(`${title}\n\n${message}`);

export const tellNatively = (title: string, message: string) => alert(`${title}\n\n${message}`);
